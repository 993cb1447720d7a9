import type { CombinedError } from '@urql/core';

/** Whether the order API refuses the request because nobody is signed in. */
export function checkIfDidAuthError(error: CombinedError): boolean {
  if (error.message.includes('Please login to continue')) return true;
  return error.graphQLErrors.some(({ extensions }) => {
    const cause = extensions.error as { name?: unknown } | null | undefined;
    return extensions.code === 'UNAUTHENTICATED' || cause?.name === 'TureenNotLoggedIn';
  });
}

/** Whether the order API never answered: nothing was refused, and asking again may help. */
export function checkIfOutOfReach(error: CombinedError | undefined): boolean {
  return error?.networkError !== undefined && !error.response;
}
