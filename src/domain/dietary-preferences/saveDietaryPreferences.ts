import type { Client } from '@urql/core';

import { Allergen, type CustomerPreferencesInput, DietaryRestriction } from '@/order-api/schemaTypes.generated';

import {
  UpdateDietaryPreferencesDocument,
  type UpdateDietaryPreferencesMutation,
  UpdateDietaryPreferencesWithAllergensDocument,
} from './DietaryPreferences.generated';
import type { PreferenceMap } from './machine/preferenceMaps';

/** Puts the selection in place of the account's, and tells whether the order API has taken it. */
export async function saveDietaryPreferences(
  client: Client,
  preferences: PreferenceMap,
  isAllergensEnabled: boolean,
): Promise<boolean> {
  const isSelected = (name: string) => preferences[name] ?? false;
  const input: CustomerPreferencesInput = isAllergensEnabled
    ? { allergens: Object.values(Allergen).filter(isSelected) }
    : { dietaryRestrictions: Object.values(DietaryRestriction).filter(isSelected) };

  const { data } = await client
    .mutation<UpdateDietaryPreferencesMutation>(
      isAllergensEnabled ? UpdateDietaryPreferencesWithAllergensDocument : UpdateDietaryPreferencesDocument,
      { input },
    )
    .toPromise();
  return data?.updatePreferences?.__typename === 'CustomerPreference';
}
