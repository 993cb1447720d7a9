/*
 * Draws a value between two buttons and keeps no number of its own. A press only calls the
 * caller's handler, so the text changes once the caller passes a new `value`.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

import { QuantityStepperDecreaseButton, QuantityStepperIncreaseButton } from '../../quantity/QuantityStepperButton';
import { BodyText } from '../../text/texts';
import { SIZES } from '../../theme/sizes';

export type StepperProps = ViewProps & {
  /**
   * A string lets the caller format the number.
   */
  value?: number | string;
  onIncrement: () => void;
  onDecrement: () => void;
};

/** Buttons that raise and lower a number. The caller decides on the steps and the limits. */
export function Stepper({ value, onIncrement, onDecrement, style, ...props }: StepperProps) {
  return (
    <View role="group" {...props} style={[styles.row, style]}>
      <QuantityStepperDecreaseButton size="sm" accessibilityLabel="Decrease" onPress={onDecrement} />
      <BodyText aria-live="polite" style={styles.value}>
        {value}
      </BodyText>
      <QuantityStepperIncreaseButton size="sm" accessibilityLabel="Increase" onPress={onIncrement} />
    </View>
  );
}

/**
 * The minimum width of the value keeps the buttons in place when the number grows from 9 to 10.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: SIZES[1] },
  value: { minWidth: SIZES[8], textAlign: 'center' },
});
