import { useClient } from 'urql';
import { fromPromise } from 'xstate';

import { fetchDietaryPreferences } from './fetchDietaryPreferences';
import type { FetchInput } from './machine/dietaryPreferencesSetup';
import { checkIfHasSelectedPreferences, type PreferenceMap } from './machine/preferenceMaps';
import { saveDietaryPreferences } from './saveDietaryPreferences';

/** The task that brings this device and the customer's account to the same selection. */
export function useFetchDietaryPreferencesActor() {
  const client = useClient();
  return fromPromise<PreferenceMap, FetchInput>(async ({ input: { preferences, isAllergensEnabled }, signal }) => {
    const listed = await fetchDietaryPreferences(client, isAllergensEnabled);
    if (listed) return listed;

    // An empty selection may be one that this device can't read, or that of a new phone: it must replace no other.
    if (!checkIfHasSelectedPreferences(preferences)) throw new Error('There are no dietary preferences to sync');
    // Whoever has signed in since the customer left must not inherit their selection.
    if (signal.aborted || !(await saveDietaryPreferences(client, preferences, isAllergensEnabled))) {
      throw new Error('Failed to sync local dietary preferences to remote');
    }
    return preferences;
  });
}
