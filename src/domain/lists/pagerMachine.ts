import { assign, fromPromise, setup } from 'xstate';

export interface Page<Item> {
  items: readonly Item[];
  /** Whether there is a page after this one. */
  hasMore: boolean;
}

/** Reads a page, counted from 0. It throws when that fails, because an empty page would mean the end of the list. */
export type LoadPage<Item> = (page: number) => Promise<Page<Item>>;

interface PagerContext<Item> {
  load: LoadPage<Item>;
  /** All ids differ. */
  items: readonly Item[];
  /** The number of the last page that was read. */
  page: number;
  hasMore: boolean;
  /** Whether the last request for a page failed. */
  hasFailed: boolean;
}

type PagerEvent<Item> =
  | { type: 'START'; load: LoadPage<Item> }
  | { type: 'FETCH_MORE' }
  | { type: 'REFETCH' }
  | { type: 'CHANGE'; id: string; changes: Partial<Item> };

interface PagerOptions<Item> {
  /** Sorts the list. By default, the order API's order stays. */
  sort?: (items: readonly Item[]) => readonly Item[];
  /** Whether a shown item has left the order API's list. There, all later items have moved up. */
  checkIfGone?: (item: Item) => boolean;
  pageSize?: number;
}

/** A list that grows page by page. When an item comes again on a later page, the first copy stays. */
export function createPagerMachine<Item extends { id: string }>({
  sort = (items) => items,
  checkIfGone = () => false,
  pageSize = 10,
}: PagerOptions<Item> = {}) {
  const join = (held: readonly Item[], page: Page<Item>) => {
    const byId = new Map(held.map((item) => [item.id, item]));
    for (const item of page.items) if (!byId.has(item.id)) byId.set(item.id, item);
    return sort([...byId.values()]);
  };

  /** Gives the next page. If shown items have left the API's list, it adds the pages into which unread ones moved. */
  const getNextPages = ({ items, page }: PagerContext<Item>) => {
    const movedPages = Math.min(page + 1, Math.ceil(items.filter(checkIfGone).length / pageSize));
    return Array.from({ length: movedPages + 1 }, (_, index) => page + 1 - movedPages + index);
  };

  const empty = { items: [], page: 0, hasMore: false, hasFailed: false };

  return setup({
    types: { context: {} as PagerContext<Item>, events: {} as PagerEvent<Item> },
    actors: {
      readPages: fromPromise<Page<Item>, { load: LoadPage<Item>; pages: readonly number[] }>(async ({ input }) => {
        const pages = await Promise.all(input.pages.map((page) => input.load(page)));
        return { items: pages.flatMap(({ items }) => items), hasMore: pages.at(-1)?.hasMore ?? false };
      }),
    },
    guards: { hasMore: ({ context }) => context.hasMore },
  }).createMachine({
    context: { ...empty, load: async () => ({ items: [], hasMore: false }) },
    initial: 'waiting',
    on: {
      // A page that is still loading belongs to the earlier list, so its answer is dropped.
      START: { target: '.starting', actions: assign(({ event }) => ({ ...empty, load: event.load })) },
      CHANGE: {
        actions: assign(({ context, event }) => ({
          items: context.items.map((item) => (item.id === event.id ? { ...item, ...event.changes } : item)),
        })),
      },
    },
    states: {
      waiting: {},
      idle: { on: { FETCH_MORE: { guard: 'hasMore', target: 'fetchingMore' }, REFETCH: 'refetching' } },
      starting: {
        invoke: {
          src: 'readPages',
          input: ({ context }) => ({ load: context.load, pages: [0] }),
          onDone: {
            target: 'idle',
            actions: assign(({ context, event }) => ({
              items: join(context.items, event.output),
              hasMore: event.output.hasMore,
            })),
          },
          onError: { target: 'idle', actions: assign({ hasFailed: true }) },
        },
      },
      fetchingMore: {
        entry: assign({ hasFailed: false }),
        invoke: {
          src: 'readPages',
          input: ({ context }) => ({ load: context.load, pages: getNextPages(context) }),
          onDone: {
            target: 'idle',
            actions: assign(({ context, event }) => ({
              items: join(context.items, event.output),
              page: context.page + 1,
              hasMore: event.output.hasMore,
            })),
          },
          // The next press asks for the same page.
          onError: { target: 'idle', actions: assign({ hasFailed: true }) },
        },
      },
      refetching: {
        invoke: {
          src: 'readPages',
          input: ({ context }) => ({ load: context.load, pages: [0] }),
          onDone: {
            target: 'idle',
            actions: assign(({ context, event }) => ({ items: join(context.items, event.output), hasFailed: false })),
          },
          onError: 'idle',
        },
      },
    },
  });
}
