import type { Client } from '@urql/core';

import type { CustomerPreference } from '@/order-api/schemaTypes.generated';

import {
  GetDietaryPreferencesDocument,
  GetDietaryPreferencesWithAllergensDocument,
} from './DietaryPreferences.generated';
import { mergeRemoteAllergens, mergeRemoteDietaryRestrictions, type PreferenceMap } from './machine/preferenceMaps';
import { reportUnknownPreferences } from './reportUnknownPreferences';

/** What the customer's account lists; nothing when it never had a selection. It fails when the account can't be read. */
export async function fetchDietaryPreferences(
  client: Client,
  isAllergensEnabled: boolean,
): Promise<PreferenceMap | undefined> {
  const { data, error } = await client
    .query<{ getPreferences?: Partial<CustomerPreference> | null }>(
      isAllergensEnabled ? GetDietaryPreferencesWithAllergensDocument : GetDietaryPreferencesDocument,
      {},
      { requestPolicy: 'network-only' },
    )
    .toPromise();
  // Beside an error stands what the cache knew: the account may list more by now.
  if (error || !data?.getPreferences) throw new Error('Failed to fetch customer dietary preferences');

  const { allergens = [], dietaryRestrictions = [], hasSyncedRestrictions } = data.getPreferences;
  if (!hasSyncedRestrictions) return undefined;
  reportUnknownPreferences([...allergens, ...dietaryRestrictions]);
  return isAllergensEnabled ? mergeRemoteAllergens(allergens) : mergeRemoteDietaryRestrictions(dietaryRestrictions);
}
