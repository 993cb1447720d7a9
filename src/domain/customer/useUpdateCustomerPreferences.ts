import { getApiError } from '@/order-api/getApiError';
import type { CustomerPreferencesInput } from '@/order-api/schemaTypes.generated';

import { useUpdatePreferencesMutation } from './CustomerPreferences.generated';

export function useUpdateCustomerPreferences() {
  const [{ data: lastAnswer, fetching }, updatePreferences] = useUpdatePreferencesMutation();

  /** Gives the new preferences, or why they stay as they were; it never fails. */
  async function updateCustomerPreferences(input: CustomerPreferencesInput) {
    const { data, error } = await updatePreferences({ input });
    const preferences = data?.updatePreferences;
    if (preferences?.__typename === 'CustomerPreference') return { preferences };
    return { error: preferences?.errorMessage ?? getApiError(error) };
  }

  return { preferences: lastAnswer?.updatePreferences, isUpdatingPreferences: fetching, updateCustomerPreferences };
}
