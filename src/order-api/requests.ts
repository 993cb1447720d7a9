import {
  type Client,
  createRequest,
  type DocumentInput,
  type Exchange,
  makeErrorResult,
  makeOperation,
  mapExchange,
  type Operation,
  type OperationResult,
} from '@urql/core';

/** Enough for a long menu on a slow line. */
export const LONGEST_READ_MS = 20_000;

/** No mutation is worth a longer wait. Whoever can do something about a lost answer sends it with a limit of its own. */
const LONGEST_WRITE_MS = 30_000;

/** The answer counts as there once all of it is: one that has begun may still get stuck. */
async function fetchInTime(limitMs: number, ...[input, init]: Parameters<typeof fetch>): Promise<Response> {
  const patience = new AbortController();
  const giveUp = () => patience.abort();
  init?.signal?.addEventListener('abort', giveUp);
  const timer = setTimeout(giveUp, limitMs);
  try {
    const response = await fetch(input, { ...init, signal: patience.signal });
    const text = await response.text();
    response.text = async () => text;
    return response;
  } finally {
    clearTimeout(timer);
  }
}

/** What stays without an answer fails after a while. */
export const timeLimitExchange: Exchange = mapExchange({
  onOperation(operation) {
    const limitMs = operation.kind === 'query' ? LONGEST_READ_MS : LONGEST_WRITE_MS;
    const limitedFetch: typeof fetch = (...request) => fetchInTime(limitMs, ...request);
    return makeOperation(operation.kind, operation, { ...operation.context, fetch: limitedFetch });
  },
});

/**
 * Sends an operation that fails when its answer isn't there in time. A mutation is then called off: its late answer
 * would replace what is known by then. The limit itself may take a moment to be known.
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

/** Asks the network, also for what the cache knows. */
export function askNetworkInTime<Data>(
  client: Client,
  document: DocumentInput<Data>,
  { variables = {}, limitMs = LONGEST_READ_MS }: Question = {},
): Promise<OperationResult<Data>> {
  const request = createRequest<Data>(document, variables);
  return askInTime(client, client.createRequestOperation('query', request, { requestPolicy: 'network-only' }), limitMs);
}

/** A guest waits for what they have just changed, and for no answer to come longer than that. */
const LONGEST_CHECK_MS = 8_000;

let questions = 0;

/** Asks the network also while an equal question is under way: its answer may be from before a change. */
export function askAnew<Data>(
  client: Client,
  document: DocumentInput<Data>,
  { variables, limitMs = LONGEST_CHECK_MS }: Question = {},
): Promise<OperationResult<Data>> {
  questions += 1;
  // A variable that the document lacks isn't sent: it only keeps the question apart.
  return askNetworkInTime<Data>(client, document, { variables: { ...variables, question: questions }, limitMs });
}

/** What the cache knows, without waiting for a screen that asks the same, nor keeping it off the network. */
export async function readCache<Data>(client: Client, document: DocumentInput<Data>): Promise<Data | undefined> {
  const { data } = await client.query<Data>(document, { reader: 'cache' }, { requestPolicy: 'cache-only' });
  return data;
}
