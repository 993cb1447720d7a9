/*
 * A stepper for an ingredient's row that shows the caller's quantity and reports presses. It keeps
 * no count: after a callback, the caller has to pass the new quantity in.
 */
import { StyleSheet, View } from 'react-native';

import { QuantityStepperV2 } from '../../quantity/QuantityStepperV2';
import { BodyText } from '../../text/BodyText';
import { SIZES } from '../../theme/sizes';

export type IngredientListItemQuantityStepperProps = {
  quantity: number;
  isDisabled?: boolean;
  onIncrease: () => void;
  onDecrease: () => void;
  increaseButtonAccessibilityLabel?: string;
  decreaseButtonAccessibilityLabel?: string;
};

/**
 * The lower bound is kept here, by disabling "less" at 0, and there is no upper one. With quantity
 * 1, "less" leads to 0 and is then disabled, while "more" goes on working. `isDisabled` stops both
 * at any quantity.
 */
export function IngredientListItemQuantityStepper({
  quantity,
  isDisabled = false,
  onIncrease,
  onDecrease,
  increaseButtonAccessibilityLabel,
  decreaseButtonAccessibilityLabel,
}: IngredientListItemQuantityStepperProps) {
  return (
    <QuantityStepperV2.Container style={styles.row}>
      <QuantityStepperV2.DecreaseButton
        palette="kale/008"
        accessibilityLabel={decreaseButtonAccessibilityLabel}
        isDisabled={isDisabled || quantity === 0}
        onPress={onDecrease}
      />
      <View style={styles.count}>
        <BodyText sizeMatch={['22']} allowFontScaling={false}>
          {quantity}
        </BodyText>
      </View>
      <QuantityStepperV2.IncreaseButton
        palette="kale/008"
        accessibilityLabel={increaseButtonAccessibilityLabel}
        isDisabled={isDisabled}
        onPress={onIncrease}
      />
    </QuantityStepperV2.Container>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SIZES[2] },
  count: { minWidth: SIZES[6], alignItems: 'center' },
});
