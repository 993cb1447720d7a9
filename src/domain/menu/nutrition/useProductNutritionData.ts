import { useIntl } from 'react-intl';

import { describeNutrition, type NutritionInput } from './describeNutrition';
import type { NutritionEntry } from './NutritionEntry';
import { type NutritionKey, nutritionFacts } from './nutritionFacts';

type NutritionData = Record<NutritionKey, NutritionEntry | null>;

/** All that is known of what a dish is made of, in numbers. */
export function useProductNutritionData(input: NutritionInput): NutritionData {
  const intl = useIntl();
  const data: Partial<NutritionData> = {};
  return Object.fromEntries(Object.keys(nutritionFacts).map((key) => [key, describeNutrition(intl, input, key)]));
}
