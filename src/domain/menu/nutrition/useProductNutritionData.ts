import { useIntl } from 'react-intl';

import { describeNutrition, type NutritionInput } from './describeNutrition';
import type { NutritionEntry } from './NutritionEntry';
import type { NutritionKey } from './nutritionFacts';

/** All that is known of what a dish is made of, in numbers. */
export function useProductNutritionData(input: NutritionInput): Record<NutritionKey, NutritionEntry | null> {
  const intl = useIntl();
  const describe = (key: NutritionKey) => describeNutrition(intl, input, key);
  return {
    calories: describe('calories'),
    caloriesFromFat: describe('caloriesFromFat'),
    saturatedFatG: describe('saturatedFatG'),
    transFatG: describe('transFatG'),
    cholesterolMg: describe('cholesterolMg'),
    sodiumMg: describe('sodiumMg'),
    totalCarbsG: describe('totalCarbsG'),
    dietaryFiberG: describe('dietaryFiberG'),
    sugarsG: describe('sugarsG'),
    proteinG: describe('proteinG'),
    totalFatG: describe('totalFatG'),
  };
}
