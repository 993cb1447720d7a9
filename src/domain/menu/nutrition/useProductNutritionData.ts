import { useIntl } from 'react-intl';

import { describeNutrition, type NutritionEntry, type NutritionInput, type NutritionKey } from './nutritionFacts';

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

const shownKeys = ['proteinG', 'totalCarbsG', 'totalFatG', 'dietaryFiberG', 'calories'] as const;

/** A dish in one line of numbers, without those that aren't known. */
export function useProductMicroNutritionData(input: NutritionInput): NutritionEntry[] {
  const intl = useIntl();
  return shownKeys.flatMap((key) => describeNutrition(intl, input, key) ?? []);
}
