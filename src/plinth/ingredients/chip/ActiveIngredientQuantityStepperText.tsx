/*
 * Shows the stepper's quantity and has screen readers announce changes to it.
 */
import { StyleSheet } from 'react-native';

import { BodyText, type BodyTextProps } from '../../text/BodyText';
import { COLORS } from '../../theme/colors';
import { SIZES } from '../../theme/sizes';

export function ActiveIngredientQuantityStepperText({ style, ...props }: BodyTextProps) {
  return (
    <BodyText
      sizeMatch={['18']}
      maxFontSizeMultiplier={1.1}
      aria-live="polite"
      {...props}
      style={[styles.count, style]}
    />
  );
}

/**
 * The minimum width keeps the buttons beside a short number from shifting when its digits change.
 */
const styles = StyleSheet.create({ count: { minWidth: SIZES[4], textAlign: 'center', color: COLORS.CREAM } });
