import { browserInteraction } from './browserInteraction';
import { type AccountData, completeAuthentication } from './completeAuthentication';
import { config } from './config';
import { endProviderSession } from './endProviderSession';
import { getAuthorizationUrl } from './getAuthorizationUrl';
import { openBrowserSession } from './openBrowserSession';
import { storedSecrets } from './storedSecrets';

interface Options {
  /** Signs in without the accounts that the browser remembers. Where it can't forget them, the provider asks anew. */
  shouldPreferEphemeralSession?: boolean;
}

/** Has a person sign in, or join, on the identity provider's pages in the browser. */
export async function authenticate({ shouldPreferEphemeralSession = false }: Options = {}): Promise<AccountData> {
  const mayBeRemembered = !shouldPreferEphemeralSession;
  if (mayBeRemembered && (await storedSecrets.read(config.hybridFlowHasActiveAccountStorageKey))) {
    const { type } = await endProviderSession(config.redirectUri);
    if (type === 'cancel') throw new Error('User canceled stale session removal process');
  }

  const interaction = browserInteraction.begin();
  const url = await getAuthorizationUrl(interaction, { isAskedAnew: shouldPreferEphemeralSession });
  const result = await openBrowserSession(url, config.redirectUri, {
    preferEphemeralSession: shouldPreferEphemeralSession,
  });
  if (result.type === 'cancel') throw new Error('User has canceled auth flow');
  if (result.type !== 'success' || !result.url) throw new Error('Failed to fetch an authorization code');
  return completeAuthentication(result.url, interaction);
}
