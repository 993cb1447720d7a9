import { CombinedError } from '@urql/core';

import { getApiError } from './getApiError';

const refused = { updateAddress: { __typename: 'InvalidAddress', message: 'No zip code' } };

it.each([
  [new CombinedError({ networkError: new Error('Lost') }), refused, '[Network] Lost'],
  [undefined, refused, '[InvalidAddress] No zip code'],
  [undefined, { signIn: { __typename: 'CustomerNotFound', errorMessage: 'Unknown' } }, '[CustomerNotFound] Unknown'],
  [undefined, { updateCustomer: { customer: { id: '1' } }, other: null }, undefined],
  [undefined, undefined, undefined],
])('tells what went wrong (%#)', (error, data, text) => {
  expect(getApiError(error, data)).toBe(text);
});
