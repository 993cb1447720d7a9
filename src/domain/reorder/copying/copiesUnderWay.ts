import { useSyncExternalStore } from 'react';

let count = 0;
const listeners = new Set<() => void>();

function change(step: 1 | -1): void {
  count += step;
  for (const listener of listeners) listener();
}

/** Does a copy's work, and lets its caller show the result before it counts as done. */
export async function countCopy<Result>(copy: () => Promise<Result>): Promise<Result> {
  change(1);
  try {
    return await copy();
  } finally {
    setTimeout(() => change(-1));
  }
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Whether the order API is copying into the bag, also for a guest who has given the reorder up meanwhile. */
export function useIsCopying(): boolean {
  return useSyncExternalStore(subscribe, () => count > 0);
}
