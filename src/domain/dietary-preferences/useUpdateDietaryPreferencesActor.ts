import { useClient } from 'urql';
import { fromPromise } from 'xstate';

import { fetchDietaryPreferences } from './fetchDietaryPreferences';
import type { UpdateInput } from './machine/dietaryPreferencesSetup';
import { getDietaryPreferencesList, type PreferenceMap } from './machine/preferenceMaps';
import { saveDietaryPreferences } from './saveDietaryPreferences';

/** The task that saves what was edited to the customer's account, and gives what the account lists then. */
export function useUpdateDietaryPreferencesActor() {
  const client = useClient();
  return fromPromise<PreferenceMap, UpdateInput>(async ({ input, signal }) => {
    const { preferences, pendingPreferences, isAllergensEnabled } = input;
    // Editing also begins when the account can't be read. What the customer didn't see there, they haven't taken off.
    const listed = (await fetchDietaryPreferences(client, isAllergensEnabled)) ?? {};
    const unseen = getDietaryPreferencesList(listed).filter((name) => !preferences[name]);
    const selection = { ...pendingPreferences, ...Object.fromEntries(unseen.map((name) => [name, true])) };

    if (signal.aborted || !(await saveDietaryPreferences(client, selection, isAllergensEnabled))) {
      throw new Error('Failed to update customer dietary preferences');
    }
    return selection;
  });
}
