import { getOperationName } from '@urql/core';
import { useEffect } from 'react';

import { getApiError } from '../getApiError';
import { useApiClientContext } from '../useApiClientContext';

interface ApiErrorEvent {
  name: 'app.graphql_error';
  payload: { traceId?: string; systemError?: string; operationName?: string };
}

/** Reports every failed operation to telemetry. */
export function useRegisterApiErrorTracker(track: (event: ApiErrorEvent) => void): void {
  const { registerApiErrorTracker } = useApiClientContext();

  useEffect(() => {
    registerApiErrorTracker((error, operation) => {
      const response: Response | undefined = error.response;
      track({
        name: 'app.graphql_error',
        payload: {
          traceId: response?.headers.get('x-trace-id') ?? response?.headers.get('x-datadog-trace-id') ?? undefined,
          systemError: getApiError(error),
          operationName: getOperationName(operation.query),
        },
      });
    });
  }, [registerApiErrorTracker, track]);
}
