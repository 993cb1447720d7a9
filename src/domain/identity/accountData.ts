import type { OperationContext } from '@urql/core';

import { getFetchOptions } from '@/order-api/getFetchOptions';
import type { CreateAccountInput } from '@/order-api/schemaTypes.generated';
import { AZURE_API_ACCESS_TOKEN_HEADER } from '@/services/identity/refreshTokens';

/** For the one operation that tells the order API, by a token that isn't stored yet, who is there. */
export function identifyBy(accessToken: string): Partial<OperationContext> {
  return { fetchOptions: getFetchOptions({ extraHeaders: { [AZURE_API_ACCESS_TOKEN_HEADER]: accessToken } }) };
}

/** What a new account is made of; the join form knows more, such as the consent to the terms. */
export function pickAccountData(values: CreateAccountInput): CreateAccountInput {
  const { firstName, lastName, phoneNumber, zipCode, birthday } = values;
  return { firstName, lastName, phoneNumber, zipCode, birthday };
}
