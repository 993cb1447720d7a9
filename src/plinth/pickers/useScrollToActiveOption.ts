import { type RefObject, useLayoutEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';

import type { OptionValue } from './Option';
import {
  PICKER_OPTION_HEIGHT,
  PICKER_OPTIONS_WRAPPER_GAP_SM,
  PICKER_OPTIONS_WRAPPER_HEIGHT,
  PICKER_OPTIONS_WRAPPER_TOP_OFFSET_SM,
} from './pickerMetrics';

type Choice = { value?: OptionValue; activeOptionIndex: number };

function getRowTop(index: number): number {
  return 2 * PICKER_OPTIONS_WRAPPER_TOP_OFFSET_SM + index * (PICKER_OPTION_HEIGHT + PICKER_OPTIONS_WRAPPER_GAP_SM);
}

function checkIfInView(index: number, scrolledBy: number): boolean {
  const top = getRowTop(index) - scrolledBy;
  return top > -PICKER_OPTION_HEIGHT && top < PICKER_OPTIONS_WRAPPER_HEIGHT;
}

/**
 * Begins at the chosen row and finds it again when another value or other options have moved it out of sight. Whoever
 * has scrolled away from it, or has a finger on the list, is left in peace.
 */
export function useScrollToActiveOption(scrollView: RefObject<ScrollViewInstance | null>, choice: Choice) {
  const { value, activeOptionIndex } = choice;
  const scrolledBy = useRef(0);
  const isTouched = useRef(false);
  const shown = useRef<Choice>(undefined);

  useLayoutEffect(() => {
    const previous = shown.current;
    shown.current = { value, activeOptionIndex };
    if (previous) {
      const isLookedAt = previous.value !== value || checkIfInView(previous.activeOptionIndex, scrolledBy.current);
      if (isTouched.current || !isLookedAt || checkIfInView(activeOptionIndex, scrolledBy.current)) return;
    }
    const y = activeOptionIndex === 0 ? 0 : getRowTop(activeOptionIndex) - PICKER_OPTIONS_WRAPPER_TOP_OFFSET_SM;
    scrollView.current?.scrollTo({ y, animated: false });
  }, [scrollView, value, activeOptionIndex]);

  const startTouch = () => {
    isTouched.current = true;
  };
  const endTouch = () => {
    isTouched.current = false;
  };
  return {
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      scrolledBy.current = nativeEvent.contentOffset.y;
    },
    scrollEventThrottle: 16,
    onTouchStart: startTouch,
    onTouchEnd: endTouch,
    onTouchCancel: endTouch,
    // A phone takes the touch away from the list when the list begins to scroll.
    onScrollBeginDrag: startTouch,
    onScrollEndDrag: endTouch,
  };
}
