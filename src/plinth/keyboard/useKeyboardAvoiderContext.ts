/*
 * Gives the calling component the nearest provider's value, or the context's default.
 */
import { use } from 'react';

import { KeyboardAvoiderContext } from './KeyboardAvoiderContext';

export function useKeyboardAvoiderContext() {
  return use(KeyboardAvoiderContext);
}
