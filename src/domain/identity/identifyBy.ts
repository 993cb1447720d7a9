import type { OperationContext } from '@urql/core';

import { getFetchOptions } from '@/order-api/getFetchOptions';
import { AZURE_API_ACCESS_TOKEN_HEADER } from '@/services/identity/AZURE_API_ACCESS_TOKEN_HEADER';

/** For the one operation that tells the order API, by a token that isn't stored yet, who is there. */
export function identifyBy(accessToken: string): Partial<OperationContext> {
  return { fetchOptions: getFetchOptions({ extraHeaders: { [AZURE_API_ACCESS_TOKEN_HEADER]: accessToken } }) };
}
