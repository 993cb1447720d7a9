import { useStyle } from '../theme/useStyle';
import { useKeyboardListener } from './useKeyboardListener';

/** Room at the bottom for the on-screen keyboard. */
export function useKeyboardAvoiderPadding() {
  const { openKeyboardHeight } = useKeyboardListener();
  return { keyboardPadding: useStyle(() => ({ paddingBottom: openKeyboardHeight }), [openKeyboardHeight]) };
}
