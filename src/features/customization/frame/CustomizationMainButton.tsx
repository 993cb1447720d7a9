import { useState } from 'react';
import { useIntl } from 'react-intl';
import { AccessibilityInfo, StyleSheet, View } from 'react-native';

import { convertPriceToFloat } from '@/common/money/convertPriceToFloat';
import type { CustomizationActor } from '@/domain/customization/machine/customizationMachine';
import { checkIfDressingIngredient, getDressingPortionSize } from '@/domain/customization/rules/dressings';
import { useCustomizationContext } from '@/domain/customization/useCustomizationContext';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useProductDynamicMicroNutritionData } from '@/domain/menu/nutrition/useProductDynamicMicroNutritionData';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { ButtonFluid } from '@/plinth/buttons';
import { NutritionCalculator } from '@/plinth/nutrition';
import { theme } from '@/plinth/theme';

import { MAIN_BUTTON_HEIGHT } from './CustomizationFrame';

interface Props extends Pick<ButtonProps, 'variation' | 'disabled' | 'onPress'> {
  actor: CustomizationActor;
}

/** What ends a stage of the dish, below what there is in it. It alone is drawn again when only the price changes. */
export function CustomizationMainButton({ actor, ...button }: Props) {
  const { totalCost, quantity, calories } = useCustomizationContext(actor, 'totalCost', 'quantity', 'calories');
  const hasCalculator = useFeatureFlag('DEZO-4323-order-macronutrients-enabled');
  return (
    <>
      {hasCalculator && <CustomizationNutritionCalculator actor={actor} />}
      <CustomizationCTA
        {...button}
        cost={totalCost}
        quantity={quantity}
        calories={hasCalculator ? undefined : calories}
      />
    </>
  );
}

interface ButtonProps {
  /** None as long as it isn't known what comes next. */
  variation?: 'continue' | 'add-to-bag' | 'update';
  /** Of one, in cents. */
  cost: number;
  quantity?: number;
  calories?: number;
  disabled?: boolean;
  onPress?: () => void;
}

export function CustomizationCTA({ variation, cost, quantity = 1, calories, disabled, onPress }: ButtonProps) {
  const { formatMessage, formatNumber } = useIntl();
  const labels = {
    continue: formatMessage({ id: 'KlrOsc', defaultMessage: 'Continue' }),
    'add-to-bag': formatMessage({ id: 'YbdTX+', defaultMessage: 'Add to bag' }),
    update: formatMessage({ id: 'QDBshR', defaultMessage: 'Update' }),
  };
  const price = formatNumber(convertPriceToFloat(cost), { style: 'currency', currency: 'USD' });
  return (
    <ButtonFluid.Pressable disabled={disabled} onPress={onPress} style={styles.button}>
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

/** What is in the dish as it is now, in numbers. */
function CustomizationNutritionCalculator({ actor }: { actor: CustomizationActor }) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const [isShown, setIsShown] = useState(false);
  const { product, modifications, mixedDressingDetails, calories } = useCustomizationContext(
    actor,
    'product',
    'modifications',
    'mixedDressingDetails',
    'calories',
  );
  const rows = useProductDynamicMicroNutritionData({
    // Half portions may end in half a calorie.
    calories: Math.round(calories),
    useFallbackValues: true,
    ingredients: modifications.active.map((modification) => ({
      ...modification.ingredient,
      quantity: checkIfDressingIngredient(modification)
        ? getDressingPortionSize(modification, mixedDressingDetails)
        : modification.quantity,
    })),
  });

  const toggle = () => {
    const opened = formatMessage({ id: 'w0Q4E9', defaultMessage: 'Nutrition calculator dialog opened' });
    if (!isShown) AccessibilityInfo.announceForAccessibility(opened);
    track(isShown ? 'customization.macro-calculator.closed' : 'customization.macro-calculator.opened', {
      productId: product?.id,
      productName: product?.name,
    });
    setIsShown(!isShown);
  };

  return (
    <NutritionCalculator.Floating.Container>
      <NutritionCalculator.Floating.Dialog
        isShown={isShown}
        onTogglePress={toggle}
        toggleA11yLabel={
          isShown
            ? formatMessage({ id: 'Kkqpqb', defaultMessage: 'Hide nutrition calculator' })
            : formatMessage({ id: 'J4DTd7', defaultMessage: 'Show nutrition calculator' })
        }
        dialogA11yLabel={formatMessage({ id: 'QEYcNB', defaultMessage: 'Nutrition calculator popover' })}
      >
        <NutritionCalculator.List>
          {rows.map(({ label, value }) => (
            <NutritionCalculator.Item key={label} label={label} value={String(value)} />
          ))}
        </NutritionCalculator.List>
      </NutritionCalculator.Floating.Dialog>
    </NutritionCalculator.Floating.Container>
  );
}

const styles = StyleSheet.create({
  button: {
    ...theme.elevations[6],
    flexDirection: 'column',
    justifyContent: 'center',
    gap: 0,
    minWidth: 287,
    height: MAIN_BUTTON_HEIGHT,
    minHeight: MAIN_BUTTON_HEIGHT,
    paddingTop: 0,
    paddingBottom: 0,
    paddingHorizontal: theme.spacing[8],
    borderRadius: theme.radius['3xLarge'],
  },
  numbers: { flexDirection: 'row', alignItems: 'baseline', gap: theme.spacing[3] },
});
