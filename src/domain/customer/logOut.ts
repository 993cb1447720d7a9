import type { Client, OperationResult } from '@urql/core';

import { AuthStorage } from '@/order-api/credentials/AuthStorage';

import { LogoutDocument, type LogoutMutation, type LogoutMutationVariables } from './Logout.generated';

/**
 * Ends the customer's session and takes over the guest's that follows it. With the answer the cache asks every query on
 * the screen again: the new token is stored before that, for which a promise would come too late.
 */
export function logOut(client: Client, customerId: string): Promise<OperationResult<LogoutMutation>> {
  return new Promise((resolve) => {
    client
      .mutation<LogoutMutation, LogoutMutationVariables>(LogoutDocument, { input: { customerId } })
      .subscribe((result) => {
        const logout = result.data?.logout;
        if (logout?.__typename === 'LogoutSuccess' && logout.csrf) AuthStorage.setToken(logout.csrf);
        resolve(result);
      });
  });
}
