import type { CombinedError, Operation } from '@urql/core';

export type ApiErrorHandler = (error: CombinedError, operation: Operation) => void;
export type ApiLogOutHandler = () => Promise<void>;

/** Read when an error arrives: the app sets its handlers long after the client has begun to work. */
export interface ApiHandlers {
  errorHandlerReference: { current?: ApiErrorHandler };
  logOutHandlerReference: { current?: ApiLogOutHandler };
}
