import { use, useLayoutEffect } from 'react';

import { MapCoverContext } from './MapCoverContext';

/** For a list that fills a phone's screen: while it is there, nobody reaches the map below it. */
export function useMapCover(): void {
  const count = use(MapCoverContext);
  useLayoutEffect(() => {
    count?.(1);
    return () => count?.(-1);
  }, [count]);
}
