/*
 * Blends the color of a header's bottom border over the same scroll distance as the background, so
 * that both transitions end together.
 */
import { interpolateColor, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { type HeaderPalette, headerPalettes } from './headerPalettes';
import { CUSTOM_NAVIGATION_HEADER_HEIGHT } from './headerSizes';

type BorderAnimation = { scrollOffsetSV?: SharedValue<number>; palette?: HeaderPalette };

export function useBorderAnimation({ scrollOffsetSV, palette = 'default' }: BorderAnimation) {
  const colors = headerPalettes[palette].border;
  // The width is constant, so the layout doesn't shift when the line appears.
  return useAnimatedStyle(() => ({
    borderBottomWidth: 1,
    borderBottomColor: interpolateColor(scrollOffsetSV?.get() ?? 0, [0, CUSTOM_NAVIGATION_HEADER_HEIGHT], colors),
  }));
}
