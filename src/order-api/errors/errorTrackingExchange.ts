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

/** Requests wait for a log-out, but not for ever when its own gets no answer. */
const LONGEST_LOG_OUT_MS = 10_000;

/** The log-out itself must neither wait for the log-out nor begin another one. */
function checkIfLogOut(operation: Operation): boolean {
  return getOperationName(operation.query) === 'LogoutCustomer';
}

/**
 * Tells the app of failed operations, and logs the customer out when the API says that nobody is signed in. One
 * log-out answers for everything that was sent before it ended; what comes up meanwhile leaves after it, as a guest.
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
