import { type SharedValue, useDerivedValue, withTiming } from 'react-native-reanimated';

import { TRANSITIONS } from '../theme/transitions';
import { SCROLL_EDGE_THRESHOLD } from './findHiddenItems';

type RowMeasures = {
  scrollOffset: SharedValue<number>;
  viewWidth: SharedValue<number>;
  contentWidth: SharedValue<number>;
};

function fadeTo(isShown: boolean): number {
  'worklet';
  return withTiming(isShown ? 1 : 0, { duration: TRANSITIONS.short });
}

/** Opacities for both ends of a row: each fade shows while there is more to see on its side. */
export function useEdgeFades({ scrollOffset, viewWidth, contentWidth }: RowMeasures) {
  // Each of them reads all values itself: an animation follows only those that it names.
  const left = useDerivedValue(() => {
    const hiddenWidth = contentWidth.get() - viewWidth.get();
    return fadeTo(hiddenWidth > SCROLL_EDGE_THRESHOLD && scrollOffset.get() > SCROLL_EDGE_THRESHOLD);
  });
  const right = useDerivedValue(() => {
    const hiddenWidth = contentWidth.get() - viewWidth.get();
    return fadeTo(hiddenWidth > SCROLL_EDGE_THRESHOLD && scrollOffset.get() < hiddenWidth - SCROLL_EDGE_THRESHOLD);
  });
  return { left, right };
}
