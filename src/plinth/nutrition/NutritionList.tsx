/*
 * Sets nutrition values side by side in a row with the role of a list, to which the items'
 * listitem role belongs. The spacing has two grades, picked at each render.
 */
import type { ReactNode } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';

import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { NARROW_WINDOW_WIDTH } from './nutritionMetrics';

export type NutritionListProps = {
  children: ReactNode;
  /** For values among the texts of a page: they go on in the next line where they find no room. */
  withoutSpacing?: boolean;
  testID?: string;
};

const LARGE_FONT_SCALE = 1.3;

export function NutritionList({ children, withoutSpacing = false, testID }: NutritionListProps) {
  const { width } = useResponsive().screenDimensions;
  // Large text needs as much room as a narrow window takes away: at a font scale of 1.3, even a
  // window 1024 wide gets the narrow spacing.
  const isNarrow = width < NARROW_WINDOW_WIDTH || PixelRatio.getFontScale() >= LARGE_FONT_SCALE;
  return (
    <View
      role="list"
      testID={testID}
      style={[
        styles.list,
        isNarrow ? styles.narrow : styles.wide,
        withoutSpacing && styles.inline,
        isNarrow && withoutSpacing && styles.flush,
      ]}
    >
      {children}
    </View>
  );
}

/**
 * In the list's style array the later entry wins, so flush has to come after narrow to set its
 * left padding to 0.
 */
const styles = StyleSheet.create({
  list: { minWidth: '100%', flexDirection: 'row', justifyContent: 'space-around', paddingVertical: SIZES[2] },
  wide: { gap: SIZES[5], paddingLeft: SIZES[6], paddingRight: SIZES[2] },
  narrow: { gap: SIZES[3], paddingLeft: SIZES[4], paddingRight: 84 },
  inline: { flexWrap: 'wrap' },
  flush: { paddingLeft: 0 },
});
