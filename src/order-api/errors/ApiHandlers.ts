import type { CombinedError, Operation } from '@urql/core';

export type ApiErrorHandler = (error: CombinedError, operation: Operation) => void;
export type ApiLogOutHandler = () => Promise<void>;

/** The handlers are read when an error arrives, because the app sets them long after the client has started. */
export interface ApiHandlers {
  errorHandlerReference: { current?: ApiErrorHandler };
  logOutHandlerReference: { current?: ApiLogOutHandler };
}
