import { stringifyVariables } from '@urql/core';
import { useMachine } from '@xstate/react';
import { useEffect, useEffectEvent, useState } from 'react';
import { and, assign, fromPromise, setup, stateIn } from 'xstate';

import { useAppState } from '@/device/useAppState';
import type { ContentClient, ContentEntry, EntriesQuery } from '@/services/content/ContentClient';
import { contentCache } from '@/services/content/contentCache';

interface EntriesContext {
  /** The last answer. The screen keeps showing it until the next one arrives. */
  data?: ContentEntry[];
  /** The last question that has ended, with `data` or with `error`. */
  answeredKey?: string;
  /** The newest question. */
  requestedKey?: string;
  error?: unknown;
  showsLateAnswers?: boolean;
}

type FetchEntries = () => Promise<ContentEntry[]>;

interface EntriesEvent {
  type: 'GET_ENTRIES';
  key: string;
  /** The answer, if the device has it. */
  cached?: ContentEntry[];
  fetchEntries: FetchEntries;
}

/** No screen waits longer for the brand's texts. Its own then stay, and a late answer serves the next visit. */
const PATIENCE_MS = 4_000;

/** The answer to another question, such as another dish's, must not appear as the answer to this one. */
const fail = ({ data, answeredKey, requestedKey }: EntriesContext, error: unknown) => ({
  data: answeredKey === requestedKey ? data : undefined,
  answeredKey: requestedKey,
  error,
});

/** Sends questions to the content service. A newer question replaces one that still waits for its answer. */
const contentfulContentTypeEntriesMachine = setup({
  types: { context: {} as EntriesContext, events: {} as EntriesEvent, input: {} as EntriesContext },
  actors: {
    getEntries: fromPromise<ContentEntry[], FetchEntries>(({ input }) => input()),
  },
  guards: {
    checkIfIsCached: ({ event }) => event.cached !== undefined,
  },
}).createMachine({
  id: 'contentful-content-type-entries',
  context: ({ input }) => input,
  initial: 'idle',
  on: {
    GET_ENTRIES: [
      {
        guard: 'checkIfIsCached',
        target: '.idle',
        actions: assign(({ event: { key, cached } }) => ({
          data: cached,
          answeredKey: key,
          requestedKey: key,
          error: undefined,
        })),
      },
      { target: '.fetching', actions: assign(({ event }) => ({ requestedKey: event.key })) },
    ],
  },
  states: {
    idle: {},
    fetching: {
      invoke: {
        src: 'getEntries',
        input: ({ event }) => event.fetchEntries,
        onDone: [
          { guard: and([stateIn('#late'), ({ context }) => !context.showsLateAnswers]), target: 'idle' },
          {
            target: 'idle',
            actions: assign(({ context, event }) => ({
              data: event.output,
              answeredKey: context.requestedKey,
              error: undefined,
            })),
          },
        ],
        onError: { target: 'idle', actions: assign(({ context, event }) => fail(context, event.error)) },
      },
      initial: 'awaited',
      states: {
        awaited: { after: { [PATIENCE_MS]: 'late' } },
        late: { id: 'late', entry: assign(({ context }) => fail(context, new Error('No answer in time'))) },
      },
    },
  },
});

export interface EntriesOptions extends EntriesQueryOptions {
  /** While true, nothing is sent. Earlier answers stay. */
  pause?: boolean;
  /** For how many ms the device keeps the answer; 0 neither stores nor reads one. */
  ttl?: number;
  /** Whether an answer still appears after the screen has stopped waiting. This is for screens that are empty without. */
  showsLateAnswers?: boolean;
}

interface FactoryOptions extends EntriesOptions {
  contentfulClient?: ContentClient;
  /** Editors want to see each change at once, so the device keeps nothing for them. */
  isPreviewModeEnabled?: boolean;
}

const QUARTER_OF_AN_HOUR = 900_000;

const noClientError = new Error('Contentful client was not found!');

/** Reads entries through the caller's client. The caller has its own text for each missing entry. */
export function useContentfulContentTypeEntriesFactory<Fields>({
  contentfulClient: client,
  isPreviewModeEnabled = false,
  pause = false,
  ttl = QUARTER_OF_AN_HOUR,
  showsLateAnswers = false,
  ...options
}: FactoryOptions) {
  const query = getEntriesQuery(options);
  const key = encodeURIComponent(stringifyVariables(query));
  const lifetime = isPreviewModeEnabled ? 0 : ttl;
  const isPaused = !client || pause;
  const readCache = () => (lifetime > 0 ? contentCache.read(key, lifetime) : undefined);

  // A stored answer is there at the first drawing, so that no text changes while the guest looks.
  const [known] = useState(() => {
    const data = isPaused ? undefined : readCache();
    return data ? { data, answeredKey: key, requestedKey: key } : {};
  });
  const [state, send] = useMachine(contentfulContentTypeEntriesMachine, { input: { ...known, showsLateAnswers } });

  const getEntries = () => {
    if (!client || pause) return;
    const fetchEntries = async () => {
      const entries = await client.getEntries(query);
      if (lifetime > 0) contentCache.write(key, entries, lifetime);
      return entries;
    };
    send({ type: 'GET_ENTRIES', key, cached: readCache(), fetchEntries });
  };
  const askFirst = useEffectEvent(getEntries);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each change of what is asked for is a new question.
  useEffect(() => {
    if (!isPaused) askFirst();
  }, [key, lifetime, isPaused]);
  // After days, the brand's offers may have ended.
  useAppState({ onVisible: getEntries });

  const { data, answeredKey, error } = state.context;
  const hasEnded = answeredKey === key;
  return {
    data: data as ContentEntry<Fields>[] | undefined,
    error: client ? ((hasEnded ? error : undefined) as Error | undefined) : noClientError,
    /** Whether the screen waits for its first answer. After that, or a failure, it keeps what it shows. */
    fetching: !isPaused && !hasEnded,
    /** Asks again, unless the device has a fresh answer. */
    refetch: getEntries,
  };
}

interface EntriesQueryOptions {
  contentType: string;
  /** The newest entry comes first: the one that was changed last, or the one that was made last. */
  order?: 'updated-at' | 'created-at';
  limit?: number;
  /** How many links deep the entries are read. */
  include?: number;
  /** Entries with one of these tags. */
  tags?: readonly string[];
  /** Filters by field, such as `{ 'fields.id': … }`. */
  searchParams?: Readonly<Record<string, string | number | boolean>>;
}

function getEntriesQuery({
  contentType,
  order = 'updated-at',
  limit,
  include,
  tags = [],
  searchParams,
}: EntriesQueryOptions): EntriesQuery {
  return {
    content_type: contentType,
    include,
    limit,
    order: order === 'updated-at' ? '-sys.updatedAt' : '-sys.createdAt',
    ...(tags.length > 0 && { 'metadata.tags.sys.id[in]': tags.join(',') }),
    ...searchParams,
  };
}
