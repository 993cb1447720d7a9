import { useIntl } from 'react-intl';

import { describeNutrition, type NutritionInput } from './describeNutrition';
import type { NutritionEntry } from './NutritionEntry';

const shownKeys = ['proteinG', 'totalCarbsG', 'totalFatG', 'dietaryFiberG', 'calories'] as const;

/** A dish in one line of numbers, without those that aren't known. */
export function useProductMicroNutritionData(input: NutritionInput): NutritionEntry[] {
  const intl = useIntl();
  return shownKeys.flatMap((key) => describeNutrition(intl, input, key) ?? []);
}
