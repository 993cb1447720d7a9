import { mapToAllergens, mapToRestrictions } from './machine/convertPreferences';
import { getDietaryPreferencesList, type PreferenceMap } from './machine/preferenceMaps';
import { reportUnknownPreferences } from './reportUnknownPreferences';

export interface DietarySelection {
  isAllergensEnabled: boolean;
  /** The confirmed ones. */
  restrictions: PreferenceMap;
}

/** What the order API lists of a dish or an ingredient: the allergens in it, and the same in broader terms. */
export interface DietaryProperties {
  allergenProperties: readonly { name: string }[];
  dietaryProperties: readonly { name: string }[];
}

/** Names what of the customer's selection is in a dish or an ingredient. */
export function getRestrictedContents(
  { isAllergensEnabled, restrictions }: DietarySelection,
  { allergenProperties, dietaryProperties }: DietaryProperties,
): string[] {
  const allergens = allergenProperties.map(({ name }) => name);
  const diets = dietaryProperties.map(({ name }) => name);
  reportUnknownPreferences([...allergens, ...diets]);

  // The broader terms say too much beside the allergens themselves, but are better than nothing.
  const asAllergens = allergens.length > 0 ? allergens : mapToAllergens(diets);
  const contents = isAllergensEnabled ? asAllergens : mapToRestrictions([...diets, ...allergens]);
  return getDietaryPreferencesList(restrictions).filter((name) => contents.includes(name));
}
