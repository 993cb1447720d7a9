import { type SharedValue, useDerivedValue, withTiming } from 'react-native-reanimated';

import { TRANSITIONS } from '../theme/transitions';
import { SCROLL_EDGE_THRESHOLD } from './findHiddenItems';

type RowMeasures = {
  scrollOffset: SharedValue<number>;
  viewWidth: SharedValue<number>;
  contentWidth: SharedValue<number>;
  /** Empty room at both ends of the content, in px. */
  inset?: number;
};

function fadeTo(isShown: boolean): number {
  'worklet';
  return withTiming(isShown ? 1 : 0, { duration: TRANSITIONS.short });
}

/** The opacities of the fades at both ends of a row. Each fade is visible while there is more on its side. */
export function useEdgeFades({ scrollOffset, viewWidth, contentWidth, inset = 0 }: RowMeasures) {
  const threshold = inset + SCROLL_EDGE_THRESHOLD;
  // Each function reads all values itself. An animation doesn't follow values that another function reads.
  const left = useDerivedValue(() => {
    const hiddenWidth = contentWidth.get() - viewWidth.get();
    return fadeTo(hiddenWidth > threshold && scrollOffset.get() > threshold);
  });
  const right = useDerivedValue(() => {
    const hiddenWidth = contentWidth.get() - viewWidth.get();
    return fadeTo(hiddenWidth > threshold && scrollOffset.get() < hiddenWidth - threshold);
  });
  return { left, right };
}
