import { useMachine } from '@xstate/react';
import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';

import type { createPagerMachine, LoadPage } from './pagerMachine';

interface Options<Item> {
  load: LoadPage<Item>;
  /** Names the source of the list. When it changes, the list starts again. While it is null, nothing is read. */
  source?: string | null;
  /** What happens when the guest comes back: the list starts again, or new items of the first page are added. */
  onReturn?: 'restart' | 'refetch';
}

/** A screen's list that grows page by page. */
export function usePager<Item extends { id: string }>(
  machine: ReturnType<typeof createPagerMachine<Item>>,
  { load, source = 'all', onReturn = 'restart' }: Options<Item>,
) {
  const [state, send] = useMachine(machine);
  const isFocused = useIsFocused();
  const startedSource = useRef<string | null>(null);

  const start = () => {
    startedSource.current = source;
    send({ type: 'START', load });
  };
  const showList = useEffectEvent(() => {
    if (onReturn === 'refetch' && startedSource.current === source) send({ type: 'REFETCH' });
    else start();
  });
  useEffect(() => {
    if (isFocused && source) showList();
  }, [isFocused, source]);

  const { items, hasMore, hasFailed } = state.context;
  return {
    items,
    canFetchMore: hasMore,
    hasFailed,
    isFetchingInitial: state.matches('waiting') || state.matches('starting'),
    isFetchingMore: state.matches('fetchingMore'),
    fetchInitial: start,
    fetchMore: () => send({ type: 'FETCH_MORE' }),
    /** Updates an item that has changed since it was read. */
    changeItem: (id: string, changes: Partial<Item>) => send({ type: 'CHANGE', id, changes }),
  };
}
