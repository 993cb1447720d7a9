import { getLinkingURL } from 'expo-linking';

import { browserInteraction } from './browserInteraction';
import { type AccountData, completeAuthentication } from './completeAuthentication';

/** Takes up the response that opened the app; nothing when the sign-in it belongs to is over, or never began here. */
export async function handleRedirect(): Promise<AccountData | undefined> {
  const url = getLinkingURL();
  const interaction = await browserInteraction.read();
  return url && interaction ? completeAuthentication(url, interaction) : undefined;
}
