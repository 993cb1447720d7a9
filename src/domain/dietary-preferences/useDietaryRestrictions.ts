import { useIntl } from 'react-intl';

import { mapToAllergens, mapToRestrictions } from './machine/convertPreferences';
import { getDietaryPreferencesList, type PreferenceMap } from './machine/preferenceMaps';
import { getRestrictionLabel, reportUnknownPreferences } from './preferenceNames';

/**
 * Gives the warning for a dish or an ingredient; none when it holds nothing that the customer avoids. A dish that
 * somebody has put together comes with its `ingredients`, as its own properties are those of the recipe.
 */
export function useDietaryRestrictions(
  selection: DietarySelection,
): (properties: DietaryProperties, ingredients?: readonly DietaryProperties[]) => string | undefined {
  const { formatMessage } = useIntl();
  return (properties, ingredients = []) => {
    // Soups and drinks have no ingredients.
    const parts = ingredients.length > 0 ? ingredients : [properties];
    const contents = getRestrictedContents(selection, ...parts)
      .map(getRestrictionLabel)
      .join(', ');
    return contents ? formatMessage({ id: 'SxtdUh', defaultMessage: 'Contains {contents}' }, { contents }) : undefined;
  };
}

interface DietarySelection {
  isAllergensEnabled: boolean;
  /** The confirmed preferences. */
  restrictions: PreferenceMap;
}

/** What the order API lists of a dish or an ingredient: the allergens in it, and the same in broader terms. */
export interface DietaryProperties {
  allergenProperties: readonly { name: string }[];
  dietaryProperties: readonly { name: string }[];
}

/** Names everything in a dish or its ingredients that the customer avoids. */
export function getRestrictedContents(
  { isAllergensEnabled, restrictions }: DietarySelection,
  ...parts: readonly DietaryProperties[]
): string[] {
  const contents = parts.flatMap(({ allergenProperties, dietaryProperties }): string[] => {
    const allergens = allergenProperties.map(({ name }) => name);
    const diets = dietaryProperties.map(({ name }) => name);
    reportUnknownPreferences([...allergens, ...diets]);

    // The broader terms cover more than the part contains, so they are used only without a list of allergens.
    const asAllergens = allergens.length > 0 ? allergens : mapToAllergens(diets);
    return isAllergensEnabled ? asAllergens : mapToRestrictions([...diets, ...allergens]);
  });
  return getDietaryPreferencesList(restrictions).filter((name) => contents.includes(name));
}
