import type { OperationContext } from '@urql/core';

import { getFetchOptions } from '@/order-api/getFetchOptions';
import type { CreateAccountInput } from '@/order-api/schemaTypes.generated';
import { AZURE_API_ACCESS_TOKEN_HEADER } from '@/services/identity/refreshTokens';

/** Identifies the customer by a token that isn't stored yet. Only the operation that signs in needs this. */
export function identifyBy(accessToken: string): Partial<OperationContext> {
  return { fetchOptions: getFetchOptions({ extraHeaders: { [AZURE_API_ACCESS_TOKEN_HEADER]: accessToken } }) };
}

/** Picks the data for a new account. The join form holds more, such as the consent to the terms. */
export function pickAccountData(values: CreateAccountInput): CreateAccountInput {
  const { firstName, lastName, phoneNumber, zipCode, birthday } = values;
  return { firstName, lastName, phoneNumber, zipCode, birthday };
}
