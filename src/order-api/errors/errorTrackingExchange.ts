import {
  type CombinedError,
  type Exchange,
  getOperationName,
  makeOperation,
  mapExchange,
  type Operation,
} from '@urql/core';

import { logger } from '@/common/logger/logger';

import type { ApiHandlers } from './ApiHandlers';
import { checkIfDidAuthError } from './errorChecks';

const log = logger.extend('API_CLIENT');

/** How long other requests wait for a log-out. Its own answer may never come. */
const LONGEST_LOG_OUT_MS = 10_000;

/** Whether the operation is the log-out itself. It must neither wait for the log-out nor start another one. */
function checkIfLogOut(operation: Operation): boolean {
  return getOperationName(operation.query) === 'LogoutCustomer';
}

/**
 * Reports failed operations to the app, and logs the customer out when the API says that no customer is signed in. One
 * log-out serves all operations that were sent before it ended. Later operations wait for it, and are sent as a
 * guest's.
 */
export function errorTrackingExchange({ errorHandlerReference, logOutHandlerReference }: ApiHandlers): Exchange {
  let logOut: Promise<void> | undefined;
  let lastLogOutEnd = 0;

  async function runLogOut(): Promise<void> {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const patience = new Promise((resolve) => {
      timer = setTimeout(resolve, LONGEST_LOG_OUT_MS);
    });
    try {
      await Promise.race([logOutHandlerReference.current?.(), patience]);
    } finally {
      clearTimeout(timer);
      logOut = undefined;
      lastLogOutEnd = performance.now();
    }
  }

  async function handleError(error: CombinedError, operation: Operation): Promise<void> {
    const isNews = (operation.context.meta?.startTime ?? 0) >= lastLogOutEnd;
    if (isNews && checkIfDidAuthError(error) && !checkIfLogOut(operation)) {
      logOut ??= runLogOut();
      await logOut;
    }
    errorHandlerReference.current?.(error, operation);
  }

  function send(operation: Operation): Operation {
    const meta = { ...operation.context.meta, startTime: performance.now() };
    return makeOperation(operation.kind, operation, { ...operation.context, meta });
  }

  return mapExchange({
    onOperation(operation) {
      const sendThis = () => send(operation);
      return logOut && !checkIfLogOut(operation) ? logOut.then(sendThis, sendThis) : sendThis();
    },
    onError(error, operation) {
      handleError(error, operation).catch((failure) => log.error('The log-out failed', failure));
    },
  });
}
