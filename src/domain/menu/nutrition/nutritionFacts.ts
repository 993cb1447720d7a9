import type { IntlShape, MessageDescriptor } from 'react-intl';

export interface NutritionEntry {
  /** What is measured, such as "Total Fat". */
  label: string;
  /** A shorter label for narrow places, if there is one. */
  labelShort?: string;
  /** The amount with its unit. */
  value: string | number;
}

interface NutritionFact {
  label: MessageDescriptor;
  /** A shorter label for narrow places. */
  labelShort?: MessageDescriptor;
  /** The text that adds the unit to the amount. Calories have none. */
  amount?: MessageDescriptor;
}

const grams = { id: 'kCHUOQ', defaultMessage: '{value}g' };

const milligrams = { id: 'VcToip', defaultMessage: '{value}mg' };

/** The facts that the app shows about a dish, by the base product's fields. */
export const nutritionFacts = {
  calories: {
    label: { id: 'gN0EBE', defaultMessage: 'Calories' },
    labelShort: { id: 'Wwlvje', defaultMessage: 'Cal' },
  },
  caloriesFromFat: {
    label: { id: 'Fcd0h2', defaultMessage: 'Calories from Fat' },
    amount: { id: '3L0ZY3', defaultMessage: '{value} cals' },
  },
  saturatedFatG: { label: { id: '9pO+/b', defaultMessage: 'Saturated Fat' }, amount: grams },
  transFatG: { label: { id: 'wsY9R6', defaultMessage: 'Trans Fat' }, amount: grams },
  cholesterolMg: { label: { id: 'eJSu9E', defaultMessage: 'Cholesterol' }, amount: milligrams },
  sodiumMg: { label: { id: 'qqsyk3', defaultMessage: 'Sodium' }, amount: milligrams },
  totalCarbsG: {
    label: { id: 'NoV33s', defaultMessage: 'Total Carbohydrates' },
    labelShort: { id: 'BgLP2/', defaultMessage: 'Carbs' },
    amount: grams,
  },
  dietaryFiberG: {
    label: { id: 'ro+nLw', defaultMessage: 'Dietary Fiber' },
    labelShort: { id: 'EmuHER', defaultMessage: 'Fiber' },
    amount: grams,
  },
  sugarsG: { label: { id: 'GkOLrO', defaultMessage: 'Sugars' }, amount: grams },
  proteinG: { label: { id: 'gl5rJ7', defaultMessage: 'Protein' }, amount: grams },
  totalFatG: {
    label: { id: 'WN4p7q', defaultMessage: 'Total Fat' },
    labelShort: { id: 'vgulFB', defaultMessage: 'Fat' },
    amount: grams,
  },
} satisfies Record<string, NutritionFact>;

export type NutritionKey = keyof typeof nutritionFacts;

/** A base product's amounts; null or missing when unknown. */
export type NutritionAmounts = { [Key in NutritionKey]?: number | null };

export interface NutritionInput {
  baseProduct?: NutritionAmounts | null;
  /** Shows 0 for an unknown amount. */
  useFallbackValues?: boolean;
}

/** Describes the amount of a nutrient in a dish; null when it is unknown. */
export function describeNutrition(
  { formatMessage, formatNumber }: IntlShape,
  { baseProduct, useFallbackValues = false }: NutritionInput,
  key: NutritionKey,
): NutritionEntry | null {
  const amount = baseProduct?.[key] ?? (useFallbackValues ? 0 : null);
  if (amount === null || !Number.isFinite(amount)) return null;
  const fact = nutritionFacts[key];
  const value = formatNumber(amount);
  return {
    label: formatMessage(fact.label),
    ...('labelShort' in fact && { labelShort: formatMessage(fact.labelShort) }),
    value: 'amount' in fact ? formatMessage(fact.amount, { value }) : value,
  };
}
