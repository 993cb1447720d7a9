import { type Exchange, makeOperation, mapExchange, type Operation } from '@urql/core';

import { AZURE_API_ACCESS_TOKEN_HEADER, refreshHybridFlowApiAccessToken } from '@/services/identity/refreshTokens';

import { AuthStorage } from './AuthStorage';
import { getSendable } from './getSendable';

function addCredentials(operation: Operation, { csrfToken, azureAdAccessToken }: Credentials): Operation {
  const { fetchOptions } = operation.context;
  const options = typeof fetchOptions === 'function' ? fetchOptions() : fetchOptions;
  const headers = new Headers(options?.headers);
  if (csrfToken) headers.set('x-csrf-token', csrfToken);
  // A sign-in sends the new customer's token itself. The stored one may belong to the previous customer.
  if (azureAdAccessToken && !headers.has(AZURE_API_ACCESS_TOKEN_HEADER)) {
    headers.set(AZURE_API_ACCESS_TOKEN_HEADER, azureAdAccessToken);
  }
  return makeOperation(operation.kind, operation, {
    ...operation.context,
    // On phones, urql can't read a `Headers`: it would send the object's functions in place of the headers.
    fetchOptions: { ...options, headers: Object.fromEntries(headers.entries()) },
  });
}

/** Adds credentials to each operation, and keeps their order. An operation that is cancelled meanwhile isn't sent. */
export const authExchange: Exchange = (input) => {
  const readCredentials = createCredentialsReader();
  /** The operation without credentials, for each sent one. When it is repeated, it must not send old credentials. */
  const originals = new WeakMap<Operation, Operation>();
  const exchange = mapExchange({
    async onOperation(operation) {
      const sent = addCredentials(operation, await readCredentials());
      originals.set(sent, operation);
      return sent;
    },
    onResult: (result) => ({ ...result, operation: originals.get(result.operation) ?? result.operation }),
  });
  return exchange(input);
};

interface Credentials {
  csrfToken?: string | null;
  azureAdAccessToken?: string | null;
}

async function readCredentials(): Promise<Credentials> {
  try {
    const csrfToken = await AuthStorage.getToken();
    return { csrfToken, azureAdAccessToken: getSendable(await refreshHybridFlowApiAccessToken()) };
  } catch {
    return {};
  }
}

/**
 * Gives a function that reads the credentials. Reads never overlap: a call during one gets the next, which begins after
 * the call. So no operation is sent with credentials that were replaced before.
 */
function createCredentialsReader(): () => Promise<Credentials> {
  let latest: Promise<unknown> = Promise.resolve();
  let next: Promise<Credentials> | undefined;
  return () => {
    next ??= latest.then(() => {
      next = undefined;
      const reading = readCredentials();
      latest = reading;
      return reading;
    });
    return next;
  };
}
