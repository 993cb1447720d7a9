import type { Allergen, DietaryRestriction } from '@/order-api/schemaTypes.generated';

import {
  getDietaryPreferencesList,
  INITIAL_ALLERGENS,
  mergeRemoteAllergens,
  mergeRemoteDietaryRestrictions,
  type PreferenceMap,
} from './preferenceMaps';

/** What each restriction stands for. No restriction speaks of shellfish, eggs or sesame. */
const allergensByRestriction: Readonly<Record<DietaryRestriction, readonly Allergen[]>> = {
  DAIRY: ['MILK'],
  FISH: ['FISH'],
  GLUTEN: ['WHEAT'],
  MEAT: ['MEAT'],
  NUTS: ['PEANUTS', 'TREE_NUTS'],
  SOY: ['SOYBEANS'],
};
const restrictions = Object.entries<readonly string[]>(allergensByRestriction);

/** Names of both kinds in terms of allergens; an unknown one is left out. */
export function mapToAllergens(names: readonly string[]): string[] {
  return names.flatMap((name) => {
    if (name in INITIAL_ALLERGENS) return name;
    return restrictions.find(([restriction]) => restriction === name)?.[1] ?? [];
  });
}

/** The restriction that covers a name of either kind, if there is one. */
export function mapToRestriction(name: string): string[] {
  return restrictions
    .filter(([restriction, allergens]) => restriction === name || allergens.includes(name))
    .map(([restriction]) => restriction);
}

export function mapToRestrictions(names: readonly string[]): string[] {
  return names.flatMap(mapToRestriction);
}

/** The same selection in terms of allergens, or else of restrictions. */
export function convertPreferences(preferences: PreferenceMap, isAllergensEnabled: boolean): PreferenceMap {
  const names = getDietaryPreferencesList(preferences);
  return isAllergensEnabled
    ? mergeRemoteAllergens(mapToAllergens(names))
    : mergeRemoteDietaryRestrictions(mapToRestrictions(names));
}
