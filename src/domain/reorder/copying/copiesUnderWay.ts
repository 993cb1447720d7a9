import { useSyncExternalStore } from 'react';

import { createListeners } from '@/common/functions/createListeners';

let count = 0;
const changes = createListeners();

function change(step: 1 | -1): void {
  count += step;
  changes.tell();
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

/** Whether the order API is copying dishes into the cart, even if the guest has given up the reorder. */
export function useIsCopying(): boolean {
  return useSyncExternalStore(changes.follow, () => count > 0);
}
