import type { Allergen, DietaryRestriction } from '@/order-api/schemaTypes.generated';

import {
  getDietaryPreferencesList,
  INITIAL_ALLERGENS,
  mergeRemoteAllergens,
  mergeRemoteDietaryRestrictions,
  type PreferenceMap,
} from './preferenceMaps';

/** The allergens that each restriction covers. No restriction covers shellfish, eggs or sesame. */
const allergensByRestriction: Readonly<Record<DietaryRestriction, readonly Allergen[]>> = {
  DAIRY: ['MILK'],
  FISH: ['FISH'],
  GLUTEN: ['WHEAT'],
  MEAT: ['MEAT'],
  NUTS: ['PEANUTS', 'TREE_NUTS'],
  SOY: ['SOYBEANS'],
};
const restrictions = Object.entries<readonly string[]>(allergensByRestriction);

/** Converts names of allergens and restrictions to allergens. Unknown names are left out. */
export function mapToAllergens(names: readonly string[]): string[] {
  return names.flatMap((name) => {
    if (name in INITIAL_ALLERGENS) return name;
    return restrictions.find(([restriction]) => restriction === name)?.[1] ?? [];
  });
}

/** The restriction that covers an allergen or restriction, if there is one. */
export function mapToRestriction(name: string): string[] {
  return restrictions
    .filter(([restriction, allergens]) => restriction === name || allergens.includes(name))
    .map(([restriction]) => restriction);
}

export function mapToRestrictions(names: readonly string[]): string[] {
  return names.flatMap(mapToRestriction);
}

/** Converts a selection to allergens, or else to restrictions. */
export function convertPreferences(preferences: PreferenceMap, isAllergensEnabled: boolean): PreferenceMap {
  const names = getDietaryPreferencesList(preferences);
  return isAllergensEnabled
    ? mergeRemoteAllergens(mapToAllergens(names))
    : mergeRemoteDietaryRestrictions(mapToRestrictions(names));
}
