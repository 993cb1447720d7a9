import { useSyncExternalStore } from 'react';

import { getKeyboardHeight, subscribeToKeyboard } from './deviceKeyboard';

/** Follows the on-screen keyboard as it opens, changes its height and closes. */
export function useKeyboardListener() {
  const openKeyboardHeight = useSyncExternalStore(subscribeToKeyboard, getKeyboardHeight, getKeyboardHeight);
  return { openKeyboardHeight, isKeyboardOpen: openKeyboardHeight > 0 };
}
