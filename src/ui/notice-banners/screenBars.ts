import { useLayoutEffect, useSyncExternalStore } from 'react';

/** Counts the room that bars take at one edge of the screen, so that notice banners stay clear of them. */
function countBars() {
  const listeners = new Set<() => void>();
  let totalHeight = 0;
  return {
    add(height: number): void {
      totalHeight += height;
      for (const listener of listeners) listener();
    },
    subscribe(listener: () => void): () => void {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    getHeight: () => totalHeight,
  };
}

const barsByEdge = { top: countBars(), bottom: countBars() };

type Edge = keyof typeof barsByEdge;

/** For a bar: tells how much room it takes now. */
export function useScreenBar(edge: Edge, height: number): void {
  useLayoutEffect(() => {
    const { add } = barsByEdge[edge];
    add(height);
    return () => add(-height);
  }, [edge, height]);
}

export function useScreenBarsHeight(edge: Edge): number {
  const { subscribe, getHeight } = barsByEdge[edge];
  return useSyncExternalStore(subscribe, getHeight);
}
