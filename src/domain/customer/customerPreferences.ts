import type { RequestPolicy } from 'urql';

import { useIsLoggedIn } from '@/domain/session/authState';
import { getApiError } from '@/order-api/getApiError';
import type { CustomerPreferencesInput } from '@/order-api/schemaTypes.generated';

import { useGetPreferencesQuery, useUpdatePreferencesMutation } from './CustomerPreferences.generated';

interface Options {
  pause?: boolean;
  requestPolicy?: RequestPolicy;
}

/** What the signed-in customer does not eat. */
export function useCustomerPreferences({ pause = false, requestPolicy = 'cache-and-network' }: Options = {}) {
  const isLoggedIn = useIsLoggedIn();
  const [{ data, fetching }] = useGetPreferencesQuery({ requestPolicy, pause: pause || !isLoggedIn });
  return { preferences: isLoggedIn ? data?.getPreferences : undefined, isLoadingPreferences: fetching };
}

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
