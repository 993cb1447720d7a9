import { convertPreferences } from './convertPreferences';
import { getDietaryPreferencesList } from './preferenceMaps';

it.each([
  [['DAIRY', 'GLUTEN', 'SOY', 'FISH', 'MEAT'], true, ['MILK', 'SOYBEANS', 'WHEAT', 'FISH', 'MEAT']],
  [['NUTS'], true, ['PEANUTS', 'TREE_NUTS']],
  [['MILK', 'WHEAT', 'SOYBEANS', 'FISH', 'MEAT'], false, ['DAIRY', 'MEAT', 'GLUTEN', 'FISH', 'SOY']],
  [['PEANUTS', 'TREE_NUTS'], false, ['NUTS']],
  [['CRUSTACEAN_SHELLFISH', 'EGGS', 'SESAME'], false, []],
  [['EGGS', 'LUPIN'], true, ['EGGS']],
])('turns %j into names of the mode (allergens: %s)', (names, isAllergensEnabled, expected) => {
  const selection = Object.fromEntries(names.map((name) => [name, true]));
  const converted = convertPreferences({ ...selection, WHATEVER: false }, isAllergensEnabled);
  expect(getDietaryPreferencesList(converted)).toEqual(expected);
  expect(Object.keys(converted)).toHaveLength(isAllergensEnabled ? 10 : 6);
});
