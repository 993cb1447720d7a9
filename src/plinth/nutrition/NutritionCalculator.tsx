import type { ReactNode } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';

import { TextSpace } from '../text/TextSpace';
import { BodyText, type BodyTextProps } from '../text/texts';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { NutritionDialog } from './NutritionDialog';
import { NARROW_WINDOW_WIDTH } from './nutritionMetrics';

/** The parts that show a dish's nutrition: behind a floating button, or inside the page. */
export const NutritionCalculator = {
  Floating: { Container: NutritionContainer, Dialog: NutritionDialog },
  Static: View,
  List: NutritionList,
  Item: NutritionItem,
};

/** Keeps the floating dialog at the right edge. The area beside it lets presses through. */
function NutritionContainer({ children }: { children: ReactNode }) {
  return <View style={styles.container}>{children}</View>;
}

type NutritionListProps = {
  children: ReactNode;
  /** For values among a page's texts, which wrap into the next line. */
  withoutSpacing?: boolean;
  testID?: string;
};

const LARGE_FONT_SCALE = 1.3;

function NutritionList({ children, withoutSpacing = false, testID }: NutritionListProps) {
  const { width } = useResponsive().screenDimensions;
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

type NutritionItemProps = {
  value: string;
  label: string;
  /** The value above its label, or both in one line. */
  direction?: 'vertical' | 'horizontal';
};

function NutritionItem({ value, label, direction = 'vertical' }: NutritionItemProps) {
  const { width } = useResponsive().screenDimensions;
  const look: BodyTextProps = {
    sizeMatch: [width < NARROW_WINDOW_WIDTH ? '14' : '16'],
    // The pill's height is enough for two lines at this text size.
    maxFontSizeMultiplier: 1.3,
    style: styles.text,
  };
  const boldValue = (
    <BodyText {...look} bold>
      {value}
    </BodyText>
  );
  if (direction === 'horizontal') {
    return (
      <View role="listitem" style={styles.row}>
        <BodyText {...look}>
          {boldValue}
          <TextSpace />
          {label}
        </BodyText>
      </View>
    );
  }
  return (
    <View role="listitem" style={styles.column}>
      {boldValue}
      <BodyText {...look}>{label}</BodyText>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { width: '100%', alignItems: 'flex-end', paddingTop: SIZES[2], pointerEvents: 'box-none' },
  list: { minWidth: '100%', flexDirection: 'row', justifyContent: 'space-around', paddingVertical: SIZES[2] },
  wide: { gap: SIZES[5], paddingLeft: SIZES[6], paddingRight: SIZES[2] },
  narrow: { gap: SIZES[3], paddingLeft: SIZES[4], paddingRight: 84 },
  inline: { flexWrap: 'wrap' },
  flush: { paddingLeft: 0 },
  text: { color: COLORS.KALE },
  row: { flexDirection: 'row' },
  column: { gap: SIZES[1] },
});
