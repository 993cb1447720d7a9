import { useSyncExternalStore } from 'react';
import { Platform } from 'react-native';

import { createListeners } from '@/common/functions/createListeners';
import { getEnvVars } from '@/common/settings/getEnvVars';
import { attempt } from '@/device/attempt';
import { createRecorder } from '@/services/outside/listeningServices';

type Kind = 'measurement' | 'advertising';

/**
 * What guests can refuse. `id` is the consent manager's, unless its account has others. `names` and `database` tell where
 * the services of this kind keep their data in a browser.
 */
const kinds: Readonly<Record<Kind, { id: string; names: RegExp; database?: string }>> = {
  measurement: { id: 'C0002', names: /^_dd_|\\mixpanel-/ },
  advertising: { id: 'C0004', names: /^ab\.|\\radar-/, database: 'AppboyServiceWorkerAsyncStorage' },
};

/** Where there is none, nobody asks guests, and everything may run. Phones never have one. */
const consentManagerId = Platform.OS === 'web' ? getEnvVars().ONETRUST_DOMAIN_ID : undefined;

const changes = createListeners();
let allowedIds: readonly string[] | undefined;
let endWait: () => void;
const isAnswered = new Promise<void>((resolve) => {
  endWait = resolve;
});

const recordLoad = createRecorder('OneTrust')('load');

/** Loads the consent manager, which asks guests what data the app may share. The app doesn't wait for it. */
export async function loadOneTrust(): Promise<void> {
  if (!consentManagerId) return recordLoad();
  // It tells what the guest allows at the start, and after each change.
  window.addEventListener('OneTrustGroupsUpdated', (event) => setConsent((event as CustomEvent<string[]>).detail));
  const script = document.createElement('script');
  script.src = 'https://cdn.cookielaw.org/scripttemplates/otSDKStub.js';
  script.dataset.domainScript = consentManagerId;
  document.head.append(script);
}

function setConsent(ids: readonly string[]): void {
  allowedIds = ids;
  endWait();
  changes.tell();
  // A service that hasn't started can't delete what it has from an earlier visit.
  for (const kind of Object.values(kinds)) if (!ids.includes(kind.id)) removeTraces(kind);
}

function removeTraces({ names, database }: (typeof kinds)[Kind]): void {
  attempt('Removing what a guest refuses', () => {
    if (database) indexedDB.deleteDatabase(database);
    for (const key of Object.keys(localStorage)) if (names.test(key)) localStorage.removeItem(key);
    for (const cookie of document.cookie.split('; ')) {
      // biome-ignore lint/suspicious/noDocumentCookie: older browsers have nothing else for it.
      if (names.test(cookie)) document.cookie = `${cookie.split('=')[0]}=; max-age=0; path=/`;
    }
  });
}

/** Whether the guest allows this now. Nothing is allowed before the consent manager has answered. */
export const checkConsent = (kind: Kind): boolean => !consentManagerId || allowedIds?.includes(kinds[kind].id) === true;

/** Like `checkConsent`, but waits for the consent manager's first answer. */
export async function askConsent(kind: Kind): Promise<boolean> {
  if (consentManagerId) await isAnswered;
  return checkConsent(kind);
}

/** Calls the listener after each change, until the returned function is called. */
export const followConsent = changes.follow;

/** Whether a component may start these services. It may until the first answer, since they wait for that themselves. */
export function useConsent(kind: Kind): boolean {
  return useSyncExternalStore(followConsent, () => !allowedIds || checkConsent(kind));
}
