import type { Allergen, DietaryRestriction } from '@/order-api/schemaTypes.generated';

/** Allergens or dietary restrictions by the order API's own names, with whether the customer avoids them. */
export type PreferenceMap = Readonly<Record<string, boolean>>;

export const INITIAL_ALLERGENS: Readonly<Record<Allergen, boolean>> = {
  CRUSTACEAN_SHELLFISH: false,
  EGGS: false,
  MILK: false,
  PEANUTS: false,
  SESAME: false,
  SOYBEANS: false,
  TREE_NUTS: false,
  WHEAT: false,
  FISH: false,
  MEAT: false,
};

export const INITIAL_DIETARY_PREFERENCES: Readonly<Record<DietaryRestriction, boolean>> = {
  DAIRY: false,
  MEAT: false,
  NUTS: false,
  GLUTEN: false,
  FISH: false,
  SOY: false,
};

export function getDietaryPreferencesList(preferences: PreferenceMap): string[] {
  return Object.keys(preferences).filter((name) => preferences[name]);
}

export function checkIfHasSelectedPreferences(preferences: PreferenceMap): boolean {
  return Object.values(preferences).some(Boolean);
}

export function checkIfHasUnsavedPreferences(preferences: PreferenceMap, pendingPreferences: PreferenceMap): boolean {
  return Object.keys(preferences).some((name) => preferences[name] !== pendingPreferences[name]);
}

/** Adds to the edited selection what was listed elsewhere meanwhile. The customer couldn't see it, so it must stay. */
export function keepUnseenPreferences(
  { preferences, pendingPreferences }: { preferences: PreferenceMap; pendingPreferences: PreferenceMap },
  listed: PreferenceMap,
): PreferenceMap {
  const unseen = getDietaryPreferencesList(listed).filter((name) => !preferences[name]);
  return { ...pendingPreferences, ...Object.fromEntries(unseen.map((name) => [name, true])) };
}

export function sortPreferencesByName(preferences: PreferenceMap): string[] {
  return Object.keys(preferences).sort((a, b) => a.localeCompare(b));
}

/** Takes the incoming map's values for the names in the base, and no other names. */
export function mergeKnownProperties(base: PreferenceMap, incoming: PreferenceMap): PreferenceMap {
  return Object.fromEntries(Object.entries(base).map(([name, value]) => [name, incoming[name] ?? value]));
}

function selectOnly(names: Iterable<string>, base: PreferenceMap): PreferenceMap {
  return mergeKnownProperties(base, Object.fromEntries(Array.from(names, (name) => [name, true])));
}

export function mergeRemoteAllergens(names: Iterable<string>): PreferenceMap {
  return selectOnly(names, INITIAL_ALLERGENS);
}

export function mergeRemoteDietaryRestrictions(names: Iterable<string>): PreferenceMap {
  return selectOnly(names, INITIAL_DIETARY_PREFERENCES);
}
