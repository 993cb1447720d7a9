/*
 * Renders the nutrition hooks under an English provider and compares the entries they return as
 * plain text. The first two tests pass a base product's amounts, the third passes ingredients
 * whose portions are added up first. Together they fix the units, the order and what happens to
 * unknown amounts.
 */
import { renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { IntlProvider } from 'react-intl';

import type { NutritionEntry } from './nutritionFacts';
import { useProductDynamicMicroNutritionData } from './useProductDynamicMicroNutritionData';
import { useProductMicroNutritionData, useProductNutritionData } from './useProductNutritionData';

/**
 * No messages are passed, so the texts come from each descriptor's defaultMessage.
 */
const wrapper = ({ children }: PropsWithChildren) => (
  <IntlProvider locale="en-US" defaultLocale="en-US">
    {children}
  </IntlProvider>
);

const read = <Result,>(useResult: () => Result) => renderHook(useResult, { wrapper }).result.current;

/**
 * The dynamic hook returns its short names as label, so the fallback lets both one-line hooks
 * share this helper.
 */
const write = (entries: NutritionEntry[]) =>
  entries.map(({ label, labelShort = label, value }) => `${value} ${labelShort}`);

it('says of a dish what is known, each amount in its unit', () => {
  const baseProduct = { calories: 1540, caloriesFromFat: 90, sodiumMg: 780, proteinG: 12.5, sugarsG: Number.NaN };
  const facts = read(() => useProductNutritionData({ baseProduct }));
  // The nulls hold the places of unknown facts in the hook's key order. Sugars is null as well,
  // because NaN isn't finite.
  expect(Object.values(facts).map((fact) => fact && `${fact.label}: ${fact.value}`)).toEqual([
    'Calories: 1,540',
    'Calories from Fat: 90 cals',
    null,
    null,
    null,
    'Sodium: 780mg',
    null,
    null,
    null,
    'Protein: 12.5g',
    null,
  ]);
});

it('sums a dish up in one line', () => {
  const baseProduct = { calories: 540, dietaryFiberG: 0, totalFatG: null, totalCarbsG: 61, proteinG: 38 };
  const readLine = (useFallbackValues?: boolean) =>
    write(read(() => useProductMicroNutritionData({ baseProduct, useFallbackValues })));
  // A fiber of 0 is a known amount and stays, while the null fat is left out.
  expect(readLine()).toEqual(['38g Protein', '61g Carbs', '0g Fiber', '540 Cal']);
  expect(readLine(true)).toEqual(['38g Protein', '61g Carbs', '0g Fat', '0g Fiber', '540 Cal']);
});

it('adds up the portions of a dish that is being put together', () => {
  // Protein is 0.1 × 1 + 0.1 × 2, which must read 0.3.
  const ingredients = [
    { proteinG: 0.1, totalCarbsG: 4, dietaryFiberG: null, quantity: 1 },
    { proteinG: 0.1, totalCarbsG: null, dietaryFiberG: null, quantity: 2 },
  ];
  const readLine = (useFallbackValues: boolean, calories?: number) =>
    write(read(() => useProductDynamicMicroNutritionData({ ingredients, calories, useFallbackValues })));
  expect(readLine(false, 320)).toEqual(['0.3g Protein', '4g Carbs', '320 Cal']);
  // Calories aren't a sum, so the fallback adds no 0 for them.
  expect(readLine(true)).toEqual(['0.3g Protein', '4g Carbs', '0g Fat', '0g Fiber']);
});
