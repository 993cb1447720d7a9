import type { OperationResult } from '@urql/core';

/**
 * Leaves out of a failed answer what the API could not read. The cache keeps what it knows of a missing field, and
 * answers with that; a null would replace it.
 */
export function keepKnownFields({ data, error }: OperationResult): object {
  for (const { path = [] } of error?.graphQLErrors ?? []) {
    let holder = data;
    for (const step of path) {
      const value = holder?.[step];
      if (value == null) {
        // A gap in a list stays: without it, the good entries would be lost as well.
        if (holder && typeof step === 'string') delete holder[step];
        break;
      }
      holder = value;
    }
  }
  return data ?? {};
}
