import { type SharedValue, useDerivedValue, withTiming } from 'react-native-reanimated';

import { TRANSITIONS } from '../theme/transitions';
import { SCROLL_EDGE_THRESHOLD } from './findHiddenItems';

type RowMeasures = {
  scrollOffset: SharedValue<number>;
  viewWidth: SharedValue<number>;
  contentWidth: SharedValue<number>;
};

const ANIMATION = { duration: TRANSITIONS.short };

/** Opacities for both ends of a row: each fade shows while there is more to see on its side. */
export function useEdgeFades({ scrollOffset, viewWidth, contentWidth }: RowMeasures) {
  const getHiddenWidth = () => {
    'worklet';
    return contentWidth.get() - viewWidth.get();
  };
  const left = useDerivedValue<number>(() => {
    const isShown = getHiddenWidth() > SCROLL_EDGE_THRESHOLD && scrollOffset.get() > SCROLL_EDGE_THRESHOLD;
    return withTiming(isShown ? 1 : 0, ANIMATION);
  });
  const right = useDerivedValue<number>(() => {
    const hiddenWidth = getHiddenWidth();
    const isShown = hiddenWidth > SCROLL_EDGE_THRESHOLD && scrollOffset.get() < hiddenWidth - SCROLL_EDGE_THRESHOLD;
    return withTiming(isShown ? 1 : 0, ANIMATION);
  });
  return { left, right };
}
