import { createContext, type RefObject } from 'react';
import type { ScrollViewInstance } from 'react-native';

import { noop } from '@/common/functions/noop';

type ScrollPosition = { contentOffset?: { y: number } };

/** As the platform sends it, or as a worklet gets it. */
export type KeyboardAvoiderScrollEvent = ScrollPosition & { nativeEvent?: ScrollPosition };

export type KeyboardAvoider = {
  scrollViewRef?: RefObject<ScrollViewInstance | null>;
  /** How far it is scrolled, in px. */
  scrollPositionRef?: RefObject<number>;
  registerScrollView: (ref: RefObject<ScrollViewInstance | null>) => void;
  setScrollPosition: (event: KeyboardAvoiderScrollEvent) => void;
};

export const KeyboardAvoiderContext = createContext<KeyboardAvoider>({
  registerScrollView: noop,
  setScrollPosition: noop,
});
