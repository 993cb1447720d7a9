import type { CombinedError } from '@urql/core';

/** Whether the order API never answered: nothing was refused, and asking again may help. */
export function checkIfOutOfReach(error: CombinedError | undefined): boolean {
  return error?.networkError !== undefined && !error.response;
}
