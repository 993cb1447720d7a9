import { useEffect, useRef, useSyncExternalStore } from 'react';
import type { HostInstance } from 'react-native';

import { getKeyboardTop, subscribeToKeyboard } from './deviceKeyboard';
import { useKeyboardAvoiderContext } from './useKeyboardAvoiderContext';

/** While it is on, the page scrolls so far that the keyboard does not cover the view that gets `avoiderRef`. */
export function useKeyboardAvoiderScroll(isOn: boolean) {
  const avoiderRef = useRef<HostInstance>(null);
  const { scrollViewRef, scrollPositionRef } = useKeyboardAvoiderContext();
  // The keyboard only concerns the view that is on: no other one is drawn again when it opens.
  const readKeyboardTop = () => (isOn ? getKeyboardTop() : Number.POSITIVE_INFINITY);
  const keyboardTop = useSyncExternalStore(subscribeToKeyboard, readKeyboardTop, readKeyboardTop);

  // An effect, because the page gets its room for the keyboard first: it could not scroll as far before.
  useEffect(() => {
    if (keyboardTop === Number.POSITIVE_INFINITY) return;
    avoiderRef.current?.measure((_x, _y, _width, height, _pageX, pageY) => {
      const coveredHeight = pageY + height - keyboardTop;
      if (coveredHeight <= 0) return;
      scrollViewRef?.current?.scrollTo({ y: (scrollPositionRef?.current ?? 0) + coveredHeight, animated: true });
    });
  }, [keyboardTop, scrollViewRef, scrollPositionRef]);

  return { avoiderRef };
}
