import type { IntlShape } from 'react-intl';

import type { NutritionEntry } from './NutritionEntry';
import { type NutritionAmounts, type NutritionKey, nutritionFacts } from './nutritionFacts';

export interface NutritionInput {
  baseProduct?: NutritionAmounts | null;
  /** Shows 0 for what isn't known. */
  useFallbackValues?: boolean;
}

/** Says how much of something is in a dish; null when that isn't known. */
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
