import { assign, fromPromise, setup } from 'xstate';

import type { ContentEntry } from '@/services/content/ContentClient';

interface EntriesContext {
  /** The last answer. The screen goes on showing it while another question is being answered. */
  data?: ContentEntry[];
  /** The question that `data` answers. */
  answeredKey?: string;
  /** The newest question. */
  requestedKey?: string;
  error?: unknown;
}

type FetchEntries = () => Promise<ContentEntry[]>;

interface EntriesEvent {
  type: 'GET_ENTRIES';
  key: string;
  /** The answer, if the device has it. */
  cached?: ContentEntry[];
  fetchEntries: FetchEntries;
}

/** Answers questions to the content service. A newer question takes the place of one that is still being answered. */
export const contentfulContentTypeEntriesMachine = setup({
  types: { context: {} as EntriesContext, events: {} as EntriesEvent, input: {} as EntriesContext },
  actors: {
    getEntries: fromPromise<ContentEntry[], FetchEntries>(({ input: fetchEntries }) => fetchEntries()),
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
      { target: '.fetching', actions: assign(({ event }) => ({ requestedKey: event.key, error: undefined })) },
    ],
  },
  states: {
    idle: {},
    fetching: {
      invoke: {
        src: 'getEntries',
        input: ({ event }) => event.fetchEntries,
        onDone: {
          target: 'idle',
          actions: assign(({ context, event }) => ({ data: event.output, answeredKey: context.requestedKey })),
        },
        onError: {
          target: 'idle',
          actions: assign(({ context, event }) => ({
            // The answer to another question, such as that for another dish, must not stay in place of this one.
            data: context.answeredKey === context.requestedKey ? context.data : undefined,
            error: event.error,
          })),
        },
      },
    },
  },
});
