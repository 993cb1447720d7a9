import type { CombinedError } from '@urql/core';

interface Refusal {
  __typename?: string;
  errorMessage?: string;
  message?: string;
}

/** The order API's error for a failed operation, for telemetry; undefined when it didn't fail. */
export function getApiError(error?: CombinedError | null, data?: object | null): string | undefined {
  if (error) return error.message;
  for (const result of Object.values<Refusal | null>({ ...data })) {
    const message = result?.errorMessage ?? result?.message;
    if (message !== undefined) return `[${result?.__typename}] ${message}`;
  }
}
