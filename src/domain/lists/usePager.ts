import { useMachine } from '@xstate/react';
import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';

import type { createPagerMachine, LoadPage } from './pagerMachine';

interface Options<Item> {
  load: LoadPage<Item>;
  /** Tells what is listed: another source is another list. As long as it is null, nothing is read. */
  source?: string | null;
  /** On each return to the screen the list begins anew, or else what is new on its first page joins it. */
  onReturn?: 'restart' | 'refetch';
}

/** The list of a screen that grows page by page. */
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
    /** For what has become of an item meanwhile. */
    changeItem: (id: string, changes: Partial<Item>) => send({ type: 'CHANGE', id, changes }),
  };
}
