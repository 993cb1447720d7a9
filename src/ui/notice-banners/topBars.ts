import { useLayoutEffect, useSyncExternalStore } from 'react';

const listeners = new Set<() => void>();
let totalHeight = 0;

function add(height: number): void {
  totalHeight += height;
  for (const listener of listeners) listener();
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** For a bar at the top of the screen: tells how much room it takes now, so that notice banners stay clear of it. */
export function useTopBar(height: number): void {
  useLayoutEffect(() => {
    add(height);
    return () => add(-height);
  }, [height]);
}

export function useTopBarsHeight(): number {
  return useSyncExternalStore(subscribe, () => totalHeight);
}
