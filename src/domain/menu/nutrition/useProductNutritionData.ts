/*
 * Turns a base product's amounts into labelled, localized entries, either as a full record or as a
 * short list. Both hooks take the formatter from the surrounding IntlProvider and leave each
 * amount to the same function, so they agree on units and on what is unknown.
 */
import { useIntl } from 'react-intl';

import { describeNutrition, type NutritionEntry, type NutritionInput, type NutritionKey } from './nutritionFacts';

/** All known nutrition facts of a dish. */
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

/**
 * The order here is the order on the line.
 */
const shownKeys = ['proteinG', 'totalCarbsG', 'totalFatG', 'dietaryFiberG', 'calories'] as const;

/** The nutrition facts that fit on one line. Unknown ones are left out. */
export function useProductMicroNutritionData(input: NutritionInput): NutritionEntry[] {
  const intl = useIntl();
  // An unknown fact gives null, which becomes an empty array that flatMap drops.
  return shownKeys.flatMap((key) => describeNutrition(intl, input, key) ?? []);
}
