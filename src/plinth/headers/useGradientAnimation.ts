/*
 * Fades a layer in as the content scrolls by the header's measured height.
 */
import { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

export type GradientAnimation = {
  /** The header's own height, 0 until it is laid out. */
  containerHeightSV: SharedValue<number>;
  scrollOffsetSV?: SharedValue<number>;
};

export function useGradientAnimation({ containerHeightSV, scrollOffsetSV }: GradientAnimation) {
  return useAnimatedStyle(() => {
    const height = containerHeightSV.get();
    // With a height of 80, an offset of 20 gives 0.25. An unmeasured height of 0 would leave no
    // range to interpolate over.
    return { opacity: height > 0 ? interpolate(scrollOffsetSV?.get() ?? 0, [0, height], [0, 1], 'clamp') : 0 };
  });
}
