import type { CombinedError } from '@urql/core';

interface Refusal {
  __typename?: string;
  errorMessage?: string;
  message?: string;
}

/** What the order API says about a failed operation, for telemetry; nothing when it didn't fail. */
export function getApiError(error?: CombinedError | null, data?: object | null): string | undefined {
  if (error) return error.message;
  for (const result of Object.values<Refusal | null>({ ...data })) {
    const message = result?.errorMessage ?? result?.message;
    if (message !== undefined) return `[${result?.__typename}] ${message}`;
  }
}
