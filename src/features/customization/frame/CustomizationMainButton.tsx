import { type ComponentRef, useRef } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useFormatPrice } from '@/common/money/useFormatPrice';
import type { CustomizationActor } from '@/domain/customization/machine/customizationMachine';
import { useCustomizationContext } from '@/domain/customization/useCustomizationContext';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { ButtonFluid } from '@/plinth/buttons';
import { useDisabledMark } from '@/plinth/icons/useDisabledMark';
import { theme } from '@/plinth/theme';
import { getAriaState } from '@/plinth/theme/pressables';

import { MAIN_BUTTON_HEIGHT } from './CustomizationFrame';
import { CustomizationNutritionCalculator } from './CustomizationNutritionCalculator';

interface Props extends Pick<ButtonProps, 'variation' | 'disabled' | 'onPress'> {
  actor: CustomizationActor;
}

/** A page's main button, below the dish's values. As its own component, it alone renders again with a new price. */
export function CustomizationMainButton({ actor, ...button }: Props) {
  const { totalCost, quantity, calories, ...dish } = useCustomizationContext(
    actor,
    'totalCost',
    'quantity',
    'calories',
    'product',
    'modifications',
    'mixedDressingDetails',
  );
  const isCalculatorEnabled = useFeatureFlag('DEZO-4323-order-macronutrients-enabled');
  // It adds up what the guest has chosen. A side or a drink offers no choice.
  const hasCalculator = isCalculatorEnabled && dish.product?.isModifiable;
  // The order API may not know the calories of a side or a drink. That isn't the same as none.
  const areCaloriesKnown = dish.product?.isModifiable || dish.product?.calories != null;
  return (
    <>
      {hasCalculator && (
        <CustomizationNutritionCalculator.Floating
          calories={calories}
          activeModifications={dish.modifications.active}
          mixedDressingDetails={dish.mixedDressingDetails}
          product={dish.product}
        />
      )}
      <CustomizationCTA
        {...button}
        cost={totalCost}
        quantity={quantity}
        calories={hasCalculator || !areCaloriesKnown ? undefined : calories}
      />
    </>
  );
}

interface ButtonProps {
  /** Undefined while the next step isn't known. */
  variation?: 'continue' | 'add-to-bag' | 'update';
  /** The price of one dish, in cents. */
  cost: number;
  quantity?: number;
  calories?: number;
  /** Whether the dish is loading, or is being added to the bag. */
  disabled?: boolean;
  onPress?: () => void;
}

export function CustomizationCTA({ variation, cost, quantity = 1, calories, disabled = false, onPress }: ButtonProps) {
  const { formatMessage } = useIntl();
  const formatPrice = useFormatPrice();
  // The button is only marked as disabled. Browsers take the focus from a disabled one, even if the request fails.
  const button = useRef<ComponentRef<typeof View>>(null);
  useDisabledMark(button, disabled);
  const labels = {
    continue: formatMessage({ id: 'KlrOsc', defaultMessage: 'Continue' }),
    'add-to-bag': formatMessage({ id: 'YbdTX+', defaultMessage: 'Add to bag' }),
    update: formatMessage({ id: 'QDBshR', defaultMessage: 'Update' }),
  };
  const price = formatPrice(cost);
  return (
    <ButtonFluid.Pressable
      ref={button}
      {...getAriaState({ disabled, busy: disabled })}
      onPress={disabled ? undefined : onPress}
      style={[styles.button, disabled && styles.disabled]}
    >
      {variation && (
        <ButtonFluid.Text disabled={disabled} sizeMatch={['18']}>
          {labels[variation]}
        </ButtonFluid.Text>
      )}
      <View style={styles.numbers}>
        {calories !== undefined && (
          <ButtonFluid.Text disabled={disabled}>
            {formatMessage({ id: '6VSqyi', defaultMessage: '{calories} cal' }, { calories: Math.round(calories) })}
          </ButtonFluid.Text>
        )}
        <ButtonFluid.Text disabled={disabled}>
          {quantity > 1 ? formatMessage({ id: 'LHxFdI', defaultMessage: '{cost}/ea' }, { cost: price }) : price}
        </ButtonFluid.Text>
      </View>
    </ButtonFluid.Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    ...theme.elevations[6],
    flexDirection: 'column',
    justifyContent: 'center',
    gap: 0,
    minWidth: 287,
    // Large text makes the button grow.
    minHeight: MAIN_BUTTON_HEIGHT,
    paddingTop: theme.spacing[1],
    paddingBottom: theme.spacing[1],
    paddingHorizontal: theme.spacing[8],
    borderRadius: theme.radius['3xLarge'],
  },
  disabled: { backgroundColor: theme.colors.LIGHT },
  numbers: { flexDirection: 'row', alignItems: 'baseline', gap: theme.spacing[3] },
});
