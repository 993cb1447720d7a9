import { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { CUSTOM_NAVIGATION_HEADER_HEIGHT } from './headerSizes';
import { useInsets } from './useInsets';

/** Fades a title in once the content's own heading has gone under the header. */
export function useOpacityAnimation({ scrollOffsetSV }: { scrollOffsetSV?: SharedValue<number> }) {
  const headerHeight = CUSTOM_NAVIGATION_HEADER_HEIGHT + useInsets().top;
  const amountNeededToShowHeader = headerHeight * 1.5;
  return useAnimatedStyle(() => ({
    flex: 1,
    opacity: interpolate(scrollOffsetSV?.get() ?? 0, [headerHeight, amountNeededToShowHeader], [0, 1], 'clamp'),
  }));
}
