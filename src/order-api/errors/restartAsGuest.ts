import { reloadAppAsync } from 'expo';

import { getStoredText } from '@/device/storage/getStoredText';
import { setStoredText } from '@/device/storage/setStoredText';
import { removeTokens } from '@/services/identity/removeTokens';

const LAST_REFUSAL_KEY = 'last-guest-refusal';
const SAME_CAUSE_MS = 60 * 60_000;

/**
 * Begins anew, without the identity provider's tokens, when the API refuses a session that can't be ended properly.
 * Refusals that go on after the restart have a cause that another one wouldn't cure.
 */
export async function restartAsGuest(): Promise<void> {
  const now = Date.now();
  const lastRefusal = Number(getStoredText(LAST_REFUSAL_KEY));
  setStoredText(LAST_REFUSAL_KEY, String(now));
  await removeTokens();
  if (now - lastRefusal > SAME_CAUSE_MS) await reloadAppAsync();
}
