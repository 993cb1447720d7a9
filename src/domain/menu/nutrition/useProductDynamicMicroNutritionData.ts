import { useIntl } from 'react-intl';

import type { NutritionEntry } from './nutritionFacts';

type Nutrient = 'totalCarbsG' | 'proteinG' | 'totalFatG' | 'dietaryFiberG';

/** Grams of each nutrient in one portion, and the number of portions in the dish. */
type PortionedIngredient = { [Key in Nutrient]?: number | null } & { quantity: number };

/** Adds up a nutrient. Returns undefined when no ingredient gives its amount. */
const calculateTotal = (nutrient: Nutrient) => (ingredients: readonly PortionedIngredient[]) => {
  const amounts = ingredients.flatMap(({ [nutrient]: amount, quantity }) => (amount == null ? [] : amount * quantity));
  if (amounts.length === 0) return undefined;
  const total = amounts.reduce((sum, amount) => sum + amount);
  // Without rounding, the sum of tenths may be 0.30000000000000004.
  return Math.round(total * 10) / 10;
};

export const calculateTotalCarbs = calculateTotal('totalCarbsG');

export const calculateTotalProtein = calculateTotal('proteinG');

export const calculateTotalFat = calculateTotal('totalFatG');

export const calculateTotalFiber = calculateTotal('dietaryFiberG');

interface ChosenDish {
  ingredients: readonly PortionedIngredient[];
  calories?: number | null;
  /** Shows 0 for an unknown amount. */
  useFallbackValues?: boolean;
}

/** The same numbers as `useProductMicroNutritionData`, for a dish that the guest is composing. */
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
