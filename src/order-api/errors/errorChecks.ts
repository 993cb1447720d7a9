import { CombinedError } from '@urql/core';

/** Whether the order API refuses the request because nobody is signed in. */
export function checkIfDidAuthError(error: CombinedError): boolean {
  if (error.message.includes('Please login to continue')) return true;
  return error.graphQLErrors.some(({ extensions }) => {
    const cause = extensions.error as { name?: unknown } | null | undefined;
    return extensions.code === 'UNAUTHENTICATED' || cause?.name === 'TureenNotLoggedIn';
  });
}

/** Stands beside an answer that came: only single fields of it could not be read. */
export class FieldError extends CombinedError {}

/** Whether no answer came: what data there is beside the error is what the cache knew before. */
export function checkIfUnanswered(error: Error | undefined): boolean {
  return error !== undefined && !(error instanceof FieldError);
}

/** Whether the order API never answered: nothing was refused, and asking again may help. */
export function checkIfOutOfReach(error: CombinedError | undefined): boolean {
  return error?.networkError !== undefined && !error.response;
}
