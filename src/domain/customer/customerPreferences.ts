import type { RequestPolicy } from 'urql';

import { useIsLoggedIn } from '@/domain/session/authState';
import { getApiError } from '@/order-api/getApiError';
import type { CustomerPreferencesInput } from '@/order-api/schemaTypes.generated';

import { useGetPreferencesQuery, useUpdatePreferencesMutation } from './CustomerPreferences.generated';

interface Options {
  pause?: boolean;
  requestPolicy?: RequestPolicy;
}

/** The ingredients that the signed-in customer doesn't eat. */
export function useCustomerPreferences({ pause = false, requestPolicy = 'cache-and-network' }: Options = {}) {
  const isLoggedIn = useIsLoggedIn();
  const [{ data, fetching }] = useGetPreferencesQuery({ requestPolicy, pause: pause || !isLoggedIn });
  return { preferences: isLoggedIn ? data?.getPreferences : undefined, isLoadingPreferences: fetching };
}

export function useUpdateCustomerPreferences() {
  const [{ data: lastAnswer, fetching }, updatePreferences] = useUpdatePreferencesMutation();

  /** Gives the new preferences, or the reason why they haven't changed. It never rejects. */
  async function updateCustomerPreferences(input: CustomerPreferencesInput) {
    const { data, error } = await updatePreferences({ input });
    const preferences = data?.updatePreferences;
    if (preferences?.__typename === 'CustomerPreference') return { preferences };
    return { error: preferences?.errorMessage ?? getApiError(error) };
  }

  return { preferences: lastAnswer?.updatePreferences, isUpdatingPreferences: fetching, updateCustomerPreferences };
}
