import { act, renderHook } from '@testing-library/react';

import { ApiClientProvider } from '@/order-api/apiClient';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';

import { useUpdateCustomerPreferences } from './customerPreferences';

const saved = {
  __typename: 'CustomerPreference',
  id: '7',
  dietaryRestrictions: ['DAIRY'],
  hasSyncedRestrictions: true,
};

it.each([
  [{ data: { updatePreferences: saved } }, { preferences: saved }],
  [
    { data: { updatePreferences: { __typename: 'UpdateCustomerPreferencesError', errorMessage: 'Too many' } } },
    { error: 'Too many' },
  ],
  [new Error('Lost'), { error: '[Network] Lost' }],
])('tells whether the preferences were saved', async (answer, expected) => {
  fakeOrderApi({ UpdatePreferences: answer });
  const { result } = renderHook(useUpdateCustomerPreferences, { wrapper: ApiClientProvider });
  await act(async () => expect(await result.current.updateCustomerPreferences({})).toEqual(expected));
});
