import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import type { HostInstance, ScrollViewInstance, TextInputInstance } from 'react-native';

import { findPositionInParent } from '@/device/measuring/findPositionInParent';
import { useKeyboardListener } from '@/plinth/keyboard';

/** Scrolls a field to the top of the space that the keyboard leaves, while the customer types in it. */
export function useFieldAboveKeyboard(scrollViewRef: RefObject<ScrollViewInstance | null>) {
  const wrapperRef = useRef<HostInstance>(null);
  const inputRef = useRef<TextInputInstance>(null);
  const { openKeyboardHeight } = useKeyboardListener();

  const scroll = useEffectEvent(async () => {
    if (!scrollViewRef.current || !wrapperRef.current || !inputRef.current?.isFocused()) return;
    const position = await findPositionInParent(scrollViewRef.current, wrapperRef.current);
    if (position) scrollViewRef.current?.scrollTo({ y: position.y, animated: true });
  });
  useEffect(() => {
    if (openKeyboardHeight > 0) scroll();
  }, [openKeyboardHeight]);

  return { wrapperRef, inputRef };
}
