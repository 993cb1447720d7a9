import { createContext, use, useLayoutEffect } from 'react';

/** Counts a list in that lies over the map, or out again. Only phones have such lists. */
export const MapCoverContext = createContext<((change: 1 | -1) => void) | undefined>(undefined);

/** For a list that fills a phone's screen: while it is there, nobody reaches the map below it. */
export function useMapCover(): void {
  const count = use(MapCoverContext);
  useLayoutEffect(() => {
    count?.(1);
    return () => count?.(-1);
  }, [count]);
}
