import {
  type Client,
  type CombinedError,
  createRequest,
  type DocumentInput,
  type Exchange,
  makeErrorResult,
  makeOperation,
  mapExchange,
  type Operation,
  type OperationContext,
  type OperationResult,
} from '@urql/core';
import { AppState } from 'react-native';

import { checkIfAwsWafChallengeError } from './errors/errorChecks';

/** Enough for a long menu on a slow line. */
export const LONGEST_READ_MS = 20_000;

/** A mutation fails after this time. Callers that can handle a lost answer set a shorter limit themselves. */
const LONGEST_WRITE_MS = 30_000;

/** Fetches with a time limit. The limit covers the whole answer, because one that has started may still get stuck. */
async function fetchInTime(limitMs: number, ...[input, init]: Parameters<typeof fetch>): Promise<Response> {
  const patience = new AbortController();
  const giveUp = () => patience.abort();
  init?.signal?.addEventListener('abort', giveUp);
  const timer = setTimeout(giveUp, limitMs);
  try {
    const response = await fetch(input, { ...init, signal: patience.signal });
    const text = await response.text();
    // A gateway's time-out may look like the server's refusal, while the server goes on working. A page comes from the
    // network, such as a hotel's, and its words could sign the customer out. Without a text, both count as lost answers.
    const isPage = text.trimStart().startsWith('<') && response.status !== 401;
    response.text = async () => (response.status === 504 || isPage ? '' : text);
    return response;
  } finally {
    clearTimeout(timer);
  }
}

/** Makes each request fail that gets no answer in time. */
export const timeLimitExchange: Exchange = mapExchange({
  onOperation(operation) {
    const limitMs = operation.kind === 'query' ? LONGEST_READ_MS : LONGEST_WRITE_MS;
    // The page may be closing: a browser then still sends what a guest has just chosen.
    const keepalive = operation.kind === 'mutation' && AppState.currentState === 'background';
    const limitedFetch: typeof fetch = (input, init) => fetchInTime(limitMs, input, { ...init, keepalive });
    return makeOperation(operation.kind, operation, { ...operation.context, fetch: limitedFetch });
  },
});

/**
 * Sends an operation that fails when its answer doesn't come in time. It also cancels a mutation, whose late answer
 * would otherwise replace newer data. `limitMs` may be a promise.
 */
export async function askInTime<Data>(
  client: Client,
  operation: Operation<Data>,
  limitMs: number | Promise<number>,
): Promise<OperationResult<Data>> {
  let unsubscribe = () => {};
  const answered = new Promise<OperationResult<Data>>((resolve) => {
    const onResult = (result: OperationResult<Data>) => void (result.stale || resolve(result));
    ({ unsubscribe } = client.executeRequestOperation<Data>(operation).subscribe(onResult));
  });
  let timer: ReturnType<typeof setTimeout> | undefined;
  const isTooLate = Promise.resolve(limitMs).then(
    (limit) =>
      new Promise<undefined>((resolve) => {
        timer = setTimeout(resolve, limit, undefined);
      }),
  );
  const answer = await Promise.race([answered, isTooLate]);
  clearTimeout(timer);
  unsubscribe();
  if (answer) return answer;
  if (operation.kind === 'mutation') {
    client.reexecuteOperation(makeOperation('teardown', operation, operation.context));
  }
  return makeErrorResult(operation, new Error('No answer in time'));
}

interface Question {
  variables?: Record<string, unknown>;
  limitMs?: number | Promise<number>;
}

/** Asks the network, even when the cache has the answer. */
export function askNetworkInTime<Data>(
  client: Client,
  document: DocumentInput<Data>,
  { variables = {}, limitMs = LONGEST_READ_MS }: Question = {},
): Promise<OperationResult<Data>> {
  const request = createRequest<Data>(document, variables);
  return askInTime(client, client.createRequestOperation('query', request, { requestPolicy: 'network-only' }), limitMs);
}

/** After a change, the guest waits for this check, so it has a short limit. */
export const LONGEST_CHECK_MS = 8_000;

/** A question before a change keeps the change from being sent, so its limit is shorter still. */
export const LONGEST_LOOK_BEFORE_MS = 2_000;

let questions = 0;

/** Asks the network even while the same query is already under way, because that answer may be older than a change. */
export function askAnew<Data>(
  client: Client,
  document: DocumentInput<Data>,
  { variables, limitMs = LONGEST_CHECK_MS }: Question = {},
): Promise<OperationResult<Data>> {
  questions += 1;
  // The document lacks this variable, so it isn't sent. But it keeps the client from sharing an older request.
  return askNetworkInTime<Data>(client, document, { variables: { ...variables, question: questions }, limitMs });
}

/** Reads the cache only. It neither waits for a screen's query, nor keeps that query off the network. */
export async function readCache<Data>(client: Client, document: DocumentInput<Data>): Promise<Data | undefined> {
  const { data } = await client.query<Data>(document, { reader: 'cache' }, { requestPolicy: 'cache-only' });
  return data;
}

/** On a working connection, every answer to a change comes within this time. */
const LONGEST_CHANGE_MS = 10_000;

/** After a connection has failed, the server may still be working. So an order or a payment can come this late. */
export const LONGEST_DOUBT_MS = 60_000;
const PAUSE_MS = 2_000;

/** Finds out from the order API whether a change has happened. Use `hasHappened` when one answer is enough to tell. */
interface Doubt<State, Data = never> {
  /** Reads the current state with `askAnew`, in this time. Without an answer, it rejects or gives undefined. */
  ask: (limitMs: number) => Promise<State | undefined>;
  hasHappened?: (now: State) => boolean;
  /**
   * Compares the state with the one before. For that, `ask` is also called before the change is sent, with a short limit.
   * Without an answer, a change that gets lost stays unknown. `refusal` is the answer that is doubted.
   */
  hasChanged?: (now: State, before: State, refusal?: Data) => boolean;
  /** Whether money or points move. Then `ask` is called for a minute, instead of twice. */
  movesMoney?: boolean;
  /** Whether the caller has just asked this itself. Then a repeated attempt is sent at once. */
  hasAsked?: boolean;
  /**
   * Asks after a no, too: a browser may send a request twice, and the second is refused because of the first. A function
   * tells for which answers.
   */
  doubtsRefusal?: boolean | ((data?: Data) => boolean);
  /** Is called when the first check has found nothing. A guest who can be told later needn't wait for the others. */
  onWaiting?: () => void;
}

interface Change<Data, State> {
  limitMs?: number;
  context?: Partial<OperationContext>;
  /** Tells whether the answer is a success. Without this, every answer without an error is one. */
  checkAnswer?: (data: Data) => boolean;
  /** Finds out what happened after a lost answer. Without this, the outcome stays unknown. */
  doubt?: Doubt<State, Data>;
}

export interface ChangeEnd<Data, State = unknown> {
  /** "unknown": the answer got lost, and there is no sign of the change. It may still happen. */
  outcome: 'done' | 'refused' | 'unknown';
  /** The answer, also when it is a refusal. */
  data?: Data;
  /** The state that shows that the change has happened, when the answer got lost. */
  found?: State;
  error?: CombinedError;
}

/** Changes whose outcome has stayed unknown, by the keys of their requests. */
const unsettledChanges = new WeakMap<Client, Set<number>>();

/**
 * Sends a mutation that does something lasting: once, and with a time limit. After a lost answer it finds out whether the
 * change has happened. No screen may call one failed whose outcome is unknown: when the guest tries again, the change is
 * only sent if the first attempt hasn't got through meanwhile.
 */
export async function sendOnce<Data, State = unknown>(
  client: Client,
  document: DocumentInput<Data>,
  variables: object,
  { limitMs = LONGEST_CHANGE_MS, context, checkAnswer, doubt }: Change<Data, State> = {},
): Promise<ChangeEnd<Data, State>> {
  const request = createRequest<Data, object>(document, variables);
  const unsettled = unsettledChanges.get(client) ?? new Set();
  unsettledChanges.set(client, unsettled);
  const isRetry = unsettled.delete(request.key);
  // A repeated attempt waits longer, because the first one may have got through meanwhile.
  const patienceMs = isRetry ? LONGEST_CHECK_MS : LONGEST_LOOK_BEFORE_MS;
  const before =
    doubt && (doubt.hasChanged || (isRetry && !doubt.hasAsked)) ? await askQuietly(doubt, patienceMs) : undefined;
  if (isRetry && before !== undefined && doubt?.hasHappened?.(before)) return { outcome: 'done', found: before };
  const mutation = client.createRequestOperation<Data>('mutation', request, context);
  const { data, error } = await askInTime(client, mutation, limitMs);
  const isLost = checkIfLost(error);
  if (!isLost && data && (checkAnswer?.(data) ?? !error)) return { outcome: 'done', data, error };
  const { doubtsRefusal } = doubt ?? {};
  const isDoubtful = isLost || (typeof doubtsRefusal === 'function' ? doubtsRefusal(data) : doubtsRefusal);
  const found = doubt && isDoubtful ? await settleDoubt(doubt, before, isLost, data) : undefined;
  if (found !== undefined) return { outcome: 'done', found, error };
  if (!isLost) return { outcome: 'refused', data, error };
  unsettled.add(request.key);
  return { outcome: 'unknown', error };
}

/** Whether the order API may have carried out a failed request. When a firewall stopped it, it hasn't. */
export function checkIfLost(error?: CombinedError): boolean {
  const status: number = error?.response?.status ?? 0;
  const isStopped = checkIfAwsWafChallengeError(error) || (status >= 400 && status < 500);
  return error?.networkError !== undefined && !isStopped;
}

const askQuietly = <State>({ ask }: Doubt<State>, limitMs: number) => ask(limitMs).catch(() => undefined);

/** Finds out whether the change has happened. After an answer, one check is enough, as nothing more can come. */
async function settleDoubt<State, Data>(
  { ask, hasHappened, hasChanged, movesMoney, onWaiting }: Doubt<State, Data>,
  before: State | undefined,
  isLost: boolean,
  refusal?: Data,
): Promise<State | undefined> {
  if (!hasHappened && before === undefined) return undefined;
  const look = async () => {
    const now = await ask(LONGEST_CHECK_MS);
    if (now === undefined) return undefined;
    return hasHappened?.(now) || (before !== undefined && hasChanged?.(now, before, refusal)) ? now : undefined;
  };
  const patienceMs = movesMoney ? LONGEST_DOUBT_MS : PAUSE_MS;
  return findSentChange(look, Date.now() + (isLost ? patienceMs : 0), onWaiting);
}

/** Asks about a change, be it of an earlier start of the app, until it shows or can't come any more. */
export async function findSentChange<State>(
  ask: () => Promise<State | undefined>,
  end: number,
  onWaiting?: () => void,
): Promise<State | undefined> {
  for (let looks = 1; ; looks += 1) {
    const found = await ask().catch(() => undefined);
    if (found !== undefined || Date.now() >= end) return found;
    if (looks === 1) onWaiting?.();
    // The pauses grow, as an overloaded server should get fewer questions.
    await new Promise((resolve) => setTimeout(resolve, PAUSE_MS * Math.min(looks, 3)));
  }
}
