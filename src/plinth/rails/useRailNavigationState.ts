import type { ScrollViewInstance } from 'react-native';
import { type AnimatedRef, type SharedValue, useDerivedValue, useSharedValue } from 'react-native-reanimated';

import { useReduceMotionStatus } from '../loading/useReduceMotionStatus';
import { findHiddenItems, getOffsetToShow, type ItemPlace } from './findHiddenItems';
import type { RailItemsRef } from './useRailItemsRef';

type RailNavigation = {
  railRef: AnimatedRef<ScrollViewInstance>;
  railItemsRef: RailItemsRef;
  scrollOffset: SharedValue<number>;
  railWidth: SharedValue<number>;
  outerOffset: number;
};

/** Follows on the UI thread which items are out of view, and brings them in. */
export function useRailNavigationState({
  railRef,
  railItemsRef,
  scrollOffset,
  railWidth,
  outerOffset,
}: RailNavigation) {
  const isStill = useReduceMotionStatus() === 'enabled';
  const places = useSharedValue<readonly ItemPlace[]>([]);
  const inset = Math.abs(outerOffset);

  // Named in the function itself: an animation does not follow values that another function reads for it.
  const hiddenItems = useDerivedValue(() =>
    findHiddenItems({ places: places.get(), scrollOffset: scrollOffset.get(), railWidth: railWidth.get(), inset }),
  );
  const prevItemIndexSV = useDerivedValue(() => hiddenItems.get().previous);
  const nextItemIndexSV = useDerivedValue(() => hiddenItems.get().next);

  const scrollToItem = (index: number) => {
    const view = { places: places.get(), scrollOffset: scrollOffset.get(), railWidth: railWidth.get(), inset };
    railRef.current?.scrollTo({ x: getOffsetToShow(index, view), animated: !isStill });
  };

  return {
    prevItemIndexSV,
    nextItemIndexSV,
    scrollToPreviousItem: () => scrollToItem(prevItemIndexSV.get()),
    scrollToNextItem: () => scrollToItem(nextItemIndexSV.get()),
    /** To be called whenever an item or the row may have another size. */
    measureItems() {
      const items = [...railItemsRef.current].sort(([first], [second]) => first - second);
      places.set(items.map(([, { offsetLeft, offsetWidth }]) => ({ x: offsetLeft, width: offsetWidth })));
    },
  };
}
