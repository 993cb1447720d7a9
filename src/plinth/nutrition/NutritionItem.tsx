/*
 * Shows one nutrition value with its label as a list item, either stacked or as one run of text.
 * Both layouts use the same bold value element and the same text props, so the choice of layout
 * doesn't change the look of the text.
 */
import { StyleSheet, View } from 'react-native';

import { BodyText, type BodyTextProps } from '../text/BodyText';
import { TextSpace } from '../text/TextSpace';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';
import { NARROW_WINDOW_WIDTH } from './nutritionMetrics';

export type NutritionItemProps = {
  value: string;
  label: string;
  /** The value above its label, or both in one line. */
  direction?: 'vertical' | 'horizontal';
};

export function NutritionItem({ value, label, direction = 'vertical' }: NutritionItemProps) {
  const { width } = useResponsive().screenDimensions;
  // Spread into each BodyText, so that value and label change size together: '14' in a window 374
  // wide, '16' from 375 on.
  const look: BodyTextProps = {
    sizeMatch: [width < NARROW_WINDOW_WIDTH ? '14' : '16'],
    // The pill is no higher than two lines of that.
    maxFontSizeMultiplier: 1.3,
    style: styles.text,
  };
  const boldValue = (
    <BodyText {...look} bold>
      {value}
    </BodyText>
  );
  // The value is nested in the label's text here, so both flow and wrap as one text.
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
  text: { color: COLORS.KALE },
  row: { flexDirection: 'row' },
  column: { gap: SIZES[1] },
});
