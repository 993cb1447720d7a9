import { createContext, type ReactNode, type RefObject, use, useEffect, useRef, useSyncExternalStore } from 'react';
import { type HostInstance, Platform, type ScrollViewInstance } from 'react-native';

import { noop } from '@/common/functions/functions';
import { measureElementInWindow } from '@/device/measuring/measureElement';

import { useStyle } from '../theme/useStyle';
import { getKeyboardHeight, getKeyboardTop, subscribeToKeyboard } from './deviceKeyboard';

type ScrollPosition = { contentOffset?: { y: number } };

/** A scroll event, as the platform sends it or as a worklet gets it. */
type KeyboardAvoiderScrollEvent = ScrollPosition & { nativeEvent?: ScrollPosition };

type KeyboardAvoider = {
  scrollViewRef?: RefObject<ScrollViewInstance | null>;
  /** The scroll offset, in px. */
  scrollPositionRef?: RefObject<number>;
  registerScrollView: (ref: RefObject<ScrollViewInstance | null>) => void;
  setScrollPosition: (event: KeyboardAvoiderScrollEvent) => void;
};

const KeyboardAvoiderContext = createContext<KeyboardAvoider>({
  registerScrollView: noop,
  setScrollPosition: noop,
});

/** Gives the fields of a page access to its scroll view, so that they can scroll themselves above the keyboard. */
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

export function useKeyboardAvoiderContext() {
  return use(KeyboardAvoiderContext);
}

/** Room at the bottom for the on-screen keyboard. */
export function useKeyboardAvoiderPadding() {
  const { openKeyboardHeight } = useKeyboardListener();
  return { keyboardPadding: useStyle(() => ({ paddingBottom: openKeyboardHeight }), [openKeyboardHeight]) };
}

/** While it is on, the page scrolls so that the keyboard doesn't cover the view with `avoiderRef`. */
export function useKeyboardAvoiderScroll(isOn: boolean) {
  const avoiderRef = useRef<HostInstance>(null);
  const { scrollViewRef, scrollPositionRef } = useKeyboardAvoiderContext();
  // Only the view that is on renders again when the keyboard opens.
  const readKeyboardTop = () => (isOn ? getKeyboardTop() : Number.POSITIVE_INFINITY);
  const keyboardTop = useSyncExternalStore(subscribeToKeyboard, readKeyboardTop, readKeyboardTop);

  // This is an effect, because the page first has to get its extra space. Before, it couldn't scroll far enough.
  useEffect(() => {
    if (keyboardTop === Number.POSITIVE_INFINITY) return;
    const field = measureElementInWindow(avoiderRef);
    const coveredHeight = field ? field.y + field.height - keyboardTop : 0;
    if (coveredHeight <= 0) return;
    scrollViewRef?.current?.scrollTo({ y: (scrollPositionRef?.current ?? 0) + coveredHeight, animated: true });
  }, [keyboardTop, scrollViewRef, scrollPositionRef]);

  return { avoiderRef };
}

/** Follows the on-screen keyboard as it opens, changes its height and closes. */
export function useKeyboardListener() {
  const openKeyboardHeight = useSyncExternalStore(subscribeToKeyboard, getKeyboardHeight, getKeyboardHeight);
  return { openKeyboardHeight, isKeyboardOpen: openKeyboardHeight > 0 };
}

/**
 * The height of the open keyboard on Android, else 0. It is for scroll views with `automaticallyAdjustKeyboardInsets`,
 * which only an iPhone supports. Reduce their height by this value, and the focused field stays visible.
 */
export function useAndroidKeyboardHeight(): number {
  const { openKeyboardHeight } = useKeyboardListener();
  return Platform.OS === 'android' ? openKeyboardHeight : 0;
}
