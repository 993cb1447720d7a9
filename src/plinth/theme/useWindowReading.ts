import { useSyncExternalStore } from 'react';
import { Dimensions } from 'react-native';

import { createListeners } from '@/common/functions/createListeners';

const changes = createListeners();

// Hundreds of texts follow the window's size, so they share one subscription.
Dimensions.addEventListener('change', () => changes.tell());

/** Follows something that depends on the window's size. The caller is drawn again only when `read` gives a new value. */
export function useWindowReading<Value>(read: () => Value): Value {
  return useSyncExternalStore(changes.follow, read, read);
}
