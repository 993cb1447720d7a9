import { useSyncExternalStore } from 'react';

let count = 0;
const listeners = new Set<() => void>();

function change(step: 1 | -1): void {
  count += step;
  for (const listener of listeners) listener();
}

/** Runs a copy and counts it as under way until its caller has shown the result. */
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

/** Whether the order API is copying dishes into the cart, even if the guest has given up the reorder. */
export function useIsCopying(): boolean {
  return useSyncExternalStore(subscribe, () => count > 0);
}
