import { CombinedError } from '@urql/core';

/** Whether the order API refuses the request because no customer is signed in. */
export function checkIfDidAuthError(error: CombinedError): boolean {
  if (error.message.includes('Please login to continue')) return true;
  return error.graphQLErrors.some(({ extensions }) => {
    const cause = extensions.error as { name?: unknown } | null | undefined;
    return extensions.code === 'UNAUTHENTICATED' || cause?.name === 'TureenNotLoggedIn';
  });
}

/** An error of single fields. The rest of the answer is valid. */
export class FieldError extends CombinedError {}

/** Whether there was no answer. Then the data beside the error comes from the cache. */
export function checkIfUnanswered(error: Error | undefined): boolean {
  return error !== undefined && !(error instanceof FieldError);
}

/** Whether a field's error may tell "none", such as "Cart not found". An error inside of a record has a longer path. */
export function checkIfNone(error: CombinedError | undefined, field: string): boolean {
  return error !== undefined && !error.networkError && error.graphQLErrors.every(({ path }) => path?.join() === field);
}

/** Whether the order API couldn't be reached. Then nothing was refused, and asking again may help. */
export function checkIfOutOfReach(error: CombinedError | undefined): boolean {
  return error?.networkError !== undefined && !error.response;
}

/** Whether the firewall stopped a request because it wants proof of a person. */
export function checkIfAwsWafChallengeError(error?: CombinedError): boolean {
  const response: Response | undefined = error?.response;
  return response?.headers?.get('x-amzn-waf-action') != null;
}
