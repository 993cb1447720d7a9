import { type ReactNode, useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';

import { type KeyboardAvoider, KeyboardAvoiderContext } from './KeyboardAvoiderContext';

/** Lets the fields of a page scroll themselves clear of the keyboard: it knows the page's scroll view. */
export function KeyboardAvoiderProvider({ children }: { children?: ReactNode }) {
  const scrollViewRef = useRef<ScrollViewInstance>(null);
  const scrollPositionRef = useRef(0);

  const avoider: KeyboardAvoider = {
    scrollViewRef,
    scrollPositionRef,
    registerScrollView: (ref) => {
      scrollViewRef.current = ref.current;
    },
    setScrollPosition: ({ contentOffset, nativeEvent }) => {
      scrollPositionRef.current = (contentOffset ?? nativeEvent?.contentOffset)?.y ?? 0;
    },
  };

  return <KeyboardAvoiderContext value={avoider}>{children}</KeyboardAvoiderContext>;
}
