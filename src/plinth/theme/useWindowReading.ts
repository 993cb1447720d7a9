import { useSyncExternalStore } from 'react';
import { Dimensions } from 'react-native';

const listeners = new Set<() => void>();

// Hundreds of texts follow the window's size, so they share one subscription.
Dimensions.addEventListener('change', () => {
  for (const listener of listeners) listener();
});

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Follows something that depends on the window's size. The caller is drawn again only when `read` gives a new value. */
export function useWindowReading<Value>(read: () => Value): Value {
  return useSyncExternalStore(subscribe, read, read);
}
