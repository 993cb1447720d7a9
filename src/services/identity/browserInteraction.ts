import { randomUUID } from 'expo-crypto';

import { noop } from '@/common/functions/functions';

import { storedSecrets } from './storedTokens';

const STORAGE_KEY = 'AD_HYBRID_FLOW_INTERACTION';

/** Proves that a response of the identity provider belongs to the sign-in that this app began. */
export interface BrowserInteraction {
  state: string;
  codeVerifier: string;
}

/** The sign-in that is open in the browser. It is stored, as the phone may end the app meanwhile. */
export const browserInteraction = {
  begin(): BrowserInteraction {
    const interaction = { state: randomUUID(), codeVerifier: randomUUID() + randomUUID() };
    storedSecrets.write(STORAGE_KEY, JSON.stringify(interaction)).catch(noop);
    return interaction;
  },
  async read(): Promise<BrowserInteraction | null> {
    const text = await storedSecrets.read(STORAGE_KEY);
    return text === null ? null : JSON.parse(text);
  },
  end(): void {
    storedSecrets.write(STORAGE_KEY, null).catch(noop);
  },
};
