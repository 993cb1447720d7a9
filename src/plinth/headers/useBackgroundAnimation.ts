/*
 * Animates a header's background from its palette's first color to its second as the content
 * scrolls by the header's height, and sets the minimum height.
 */
import { interpolateColor, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { type HeaderPalette, headerPalettes } from './headerPalettes';
import { CUSTOM_NAVIGATION_HEADER_HEIGHT } from './headerSizes';
import type { SafeAreaEdges } from './SafeAreaEdges';
import { useInsets } from './useInsets';

type BackgroundAnimation = {
  scrollOffsetSV?: SharedValue<number>;
  palette?: HeaderPalette;
  safeAreaEdges?: SafeAreaEdges;
};

export function useBackgroundAnimation({ scrollOffsetSV, palette = 'default', safeAreaEdges }: BackgroundAnimation) {
  const { top } = useInsets();
  // The inset counts only if the header itself covers the top safe area. Otherwise its minimum
  // height would include that space needlessly.
  const topPadding = safeAreaEdges?.includes('top') ? top : 0;
  const colors = headerPalettes[palette].background;
  // Without a scroll offset, the value stays 0 and the resting color remains.
  return useAnimatedStyle(() => ({
    minHeight: CUSTOM_NAVIGATION_HEADER_HEIGHT + topPadding,
    backgroundColor: interpolateColor(scrollOffsetSV?.get() ?? 0, [0, CUSTOM_NAVIGATION_HEADER_HEIGHT], colors),
  }));
}
