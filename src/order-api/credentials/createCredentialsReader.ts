import { refreshHybridFlowApiAccessToken } from '@/services/identity/refreshHybridFlowApiAccessToken';

import { AuthStorage } from './AuthStorage';

export interface Credentials {
  csrfToken?: string | null;
  azureAdAccessToken?: string | null;
}

async function readCredentials(): Promise<Credentials> {
  try {
    const csrfToken = await AuthStorage.getToken();
    return { csrfToken, azureAdAccessToken: await refreshHybridFlowApiAccessToken() };
  } catch {
    return {};
  }
}

/**
 * Reads never overlap. Whoever asks during one gets the next, which begins after they asked: so nobody leaves with
 * credentials that were replaced before.
 */
export function createCredentialsReader(): () => Promise<Credentials> {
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
