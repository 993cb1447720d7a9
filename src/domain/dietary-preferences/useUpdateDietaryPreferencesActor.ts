import { useClient } from 'urql';
import { fromPromise } from 'xstate';

import type { UpdateInput } from './machine/dietaryPreferencesSetup';
import { saveDietaryPreferences } from './saveDietaryPreferences';

/** The task that saves what was edited to the customer's account. */
export function useUpdateDietaryPreferencesActor() {
  const client = useClient();
  return fromPromise<void, UpdateInput>(async ({ input: { pendingPreferences, isAllergensEnabled } }) => {
    const isSaved = await saveDietaryPreferences(client, pendingPreferences, isAllergensEnabled);
    if (!isSaved) throw new Error('Failed to update customer dietary preferences');
  });
}
