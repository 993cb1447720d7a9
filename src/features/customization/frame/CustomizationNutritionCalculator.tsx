/*
 * Shows the nutrition values of the dish as a list of labels and values. Both variants get their
 * rows from the same hook, so they can't disagree about the numbers. They differ in what surrounds
 * the list: the floating one holds its own open state, announces that it opens and tracks each
 * toggle, while the static one has no state.
 */
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { AccessibilityInfo } from 'react-native';

import {
  checkIfDressingIngredient,
  getDressingPortionSize,
  type MixedDressingDetails,
} from '@/domain/customization/rules/dressings';
import type { ModificationsList } from '@/domain/customization/rules/modifications';
import { useProductDynamicMicroNutritionData } from '@/domain/menu/nutrition/useProductDynamicMicroNutritionData';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { NutritionCalculator } from '@/plinth/nutrition';

interface Dish {
  calories: number;
  activeModifications: ModificationsList;
  mixedDressingDetails: readonly MixedDressingDetails[];
}

/** The nutrition values of the current dish: in a dialog, or always visible. */
export const CustomizationNutritionCalculator = { Floating: FloatingCalculator, Static: StaticCalculator };

/**
 * The product is used for tracking alone and may be undefined. The values come from the remaining
 * props.
 */
function FloatingCalculator({ product, ...dish }: Dish & { product?: { id: string; name: string } }) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  const [isShown, setIsShown] = useState(false);
  const rows = useNutritionRows(dish);

  // `isShown` still has the value from before the press here. False therefore means that the
  // dialog is opening, which is announced and tracked as opened; true is tracked as closed,
  // without an announcement.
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
          {rows.map((row) => (
            <NutritionCalculator.Item key={row.label} {...row} />
          ))}
        </NutritionCalculator.List>
      </NutritionCalculator.Floating.Dialog>
    </NutritionCalculator.Floating.Container>
  );
}

function StaticCalculator(dish: Dish) {
  const rows = useNutritionRows(dish);
  return (
    <NutritionCalculator.Static>
      <NutritionCalculator.List withoutSpacing>
        {rows.map((row) => (
          <NutritionCalculator.Item key={row.label} {...row} direction="horizontal" />
        ))}
      </NutritionCalculator.List>
    </NutritionCalculator.Static>
  );
}

/**
 * The calories are passed in as a sum, while the ingredients are passed with their amounts. A
 * dressing's own quantity isn't used: its amount depends on how the dressings are mixed. A sum of
 * 412.5 is passed on as 413.
 */
function useNutritionRows({ calories, activeModifications, mixedDressingDetails }: Dish) {
  const rows = useProductDynamicMicroNutritionData({
    // With half portions, the sum may contain half a calorie.
    calories: Math.round(calories),
    useFallbackValues: true,
    ingredients: activeModifications.map((modification) => ({
      ...modification.ingredient,
      quantity: checkIfDressingIngredient(modification)
        ? getDressingPortionSize(modification, mixedDressingDetails)
        : modification.quantity,
    })),
  });
  // Both lists use the label as the React key, so two rows must not share one.
  return rows.map(({ label, value }) => ({ label, value: String(value) }));
}
