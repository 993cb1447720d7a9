import { useIntl } from 'react-intl';

import type { NutritionEntry } from './NutritionEntry';
import {
  calculateTotalCarbs,
  calculateTotalFat,
  calculateTotalFiber,
  calculateTotalProtein,
  type PortionedIngredient,
} from './nutritionTotals';

interface ChosenDish {
  ingredients: readonly PortionedIngredient[];
  calories?: number | null;
  /** Shows 0 for what isn't known. */
  useFallbackValues?: boolean;
}

/** The same numbers as `useProductMicroNutritionData`, for a dish that is being put together. */
export function useProductDynamicMicroNutritionData({
  ingredients,
  calories,
  useFallbackValues = false,
}: ChosenDish): NutritionEntry[] {
  const { formatMessage } = useIntl();
  const totals = [
    { label: { id: '4/3VRA', defaultMessage: 'Protein' }, total: calculateTotalProtein(ingredients) },
    { label: { id: 'X5r02E', defaultMessage: 'Carbs' }, total: calculateTotalCarbs(ingredients) },
    { label: { id: 'DHMBBE', defaultMessage: 'Fat' }, total: calculateTotalFat(ingredients) },
    { label: { id: 'CWruBX', defaultMessage: 'Fiber' }, total: calculateTotalFiber(ingredients) },
  ];
  const entries = totals.flatMap(({ label, total }): NutritionEntry[] => {
    const value = total ?? (useFallbackValues ? 0 : undefined);
    if (value === undefined) return [];
    const grams = formatMessage({ id: '8aaGXz', defaultMessage: '{value}g' }, { value: String(value) });
    return [{ label: formatMessage(label), value: grams }];
  });
  if (calories == null) return entries;
  return [...entries, { label: formatMessage({ id: '0z+vyN', defaultMessage: 'Cal' }), value: calories }];
}
