import type { SerializedEntries, StorageAdapter } from '@urql/exchange-graphcache';

import { logger } from '@/common/logger/logger';
import { getAppVersion } from '@/common/settings/environment';

import { entryStore } from './entryStore';

/** Whoever holds one of these can pay, sign in or spend as the guest. */
export const secretFields = {
  ChatToken: ['token'],
  CreateGiftCardPaymentIntentResponse: ['secret'],
  CreateSetupIntent: ['customerSessionClientSecret', 'setupIntentSecret'],
  CustomerPass: ['authenticationToken'],
  CustomerPaymentInfo: ['paymentEphemeralKey', 'paymentSessionId'],
  GiftCardRedemptionDetailSuccess: ['cardNumber', 'cardRegCode', 'redeemId'],
  LogoutSuccess: ['csrf'],
  LoyaltyAccessToken: ['token'],
  OrderPaymentIntent: ['secret'],
  OrderPaymentState: ['paymentIntentSecret'],
  // The answers to these two are cached under a name that holds the secret itself.
  Query: ['giftCardRedemptionDetail', 'session'],
  Session: ['csrf'],
  UserGiftCard: ['redemptionToken'],
};

const log = logger.extend('API_CLIENT');

/** Some 12 menus with all else that a guest looks at. A copy that outgrows it would hold up the start. */
const MAX_ENTRIES = 30_000;

/** A device that can't read its copy any faster has none. */
const PATIENCE_MS = 1000;

const VERSION = 'version';

/** Copies opened so far; only the latest belongs to a client in use, and may still change. */
let copies = 0;

async function startAnew(): Promise<SerializedEntries> {
  await entryStore.clear();
  await entryStore.write({ [VERSION]: getAppVersion() });
  return {};
}

async function readCopy(): Promise<SerializedEntries> {
  const { [VERSION]: version, ...entries } = await entryStore.read();
  const known = findReachableEntries(entries);
  // Another version of the app may know other types than those in the copy.
  if (version !== getAppVersion() || Object.keys(known).length > MAX_ENTRIES) return startAnew();
  const lost = Object.keys(entries).filter((name) => !(name in known));
  if (lost.length > 0) await entryStore.write(Object.fromEntries(lost.map((name) => [name, undefined])));
  return known;
}

function giveUp(): Promise<never> {
  return new Promise((_, reject) => setTimeout(() => reject(new Error('The storage is too slow')), PATIENCE_MS));
}

/** The copy of the cache that outlives the app's run. Without one, or with a full storage, the app works on. */
export function openOfflineStorage(onCacheHydrated: () => void): StorageAdapter {
  copies += 1;
  const copy = copies;
  return {
    onCacheHydrated,
    readData: () =>
      Promise.race([readCopy(), giveUp()]).catch((error) => {
        log.debug('No stored answers', error);
        return {};
      }),
    async writeData(changes) {
      if (copy !== copies) return;
      const fit = Object.entries(changes).filter(([name]) => !checkIfSecretEntry(name));
      if (fit.length === 0) return;
      await entryStore.write(Object.fromEntries(fit)).catch((error) => log.warn('Answers not stored', error));
    },
  };
}

export async function clearOfflineStorage(): Promise<void> {
  copies += 1;
  await startAnew().catch((error) => log.warn('Stored answers not removed', error));
}

const names = Object.values(secretFields).flat().join('|');

/** Entries are named by the way to them: `Query%2echatToken.token`, `Query.restaurant({"id":"soho"})`. */
const secretEntry = new RegExp(`^Session:|(\\.|%2e)(${names})($|[.(]|%2e)`);

/** Whether an entry of the cache must not be written to the device. */
function checkIfSecretEntry(name: string): boolean {
  return secretEntry.test(name);
}

/** The entries that some query still leads to: the cache drops the others from its memory, but not from the device. */
function findReachableEntries(entries: SerializedEntries): SerializedEntries {
  const namesByRecord = new Map<string, string[]>();
  for (const name of Object.keys(entries)) {
    const record = name.slice(0, name.indexOf('.'));
    const names = namesByRecord.get(record);
    if (names) names.push(name);
    else namesByRecord.set(record, [name]);
  }

  const reachable: SerializedEntries = {};
  // A set may grow while it is walked through.
  const records = new Set(['Query']);
  for (const record of records) {
    for (const name of namesByRecord.get(record) ?? []) {
      const value = entries[name];
      reachable[name] = value;
      // A colon marks a link to other records.
      if (!value?.startsWith(':')) continue;
      const links: (string | null)[] = [JSON.parse(value.slice(1))].flat(Number.POSITIVE_INFINITY);
      for (const link of links) {
        if (link) records.add(link.replaceAll('.', '%2e'));
      }
    }
  }
  return reachable;
}
