import type { SerializedEntries, StorageAdapter } from '@urql/exchange-graphcache';

import { logger } from '@/common/logger/logger';
import { getAppVersion } from '@/common/settings/environment';
import { getStoredText, removeStoredText, setStoredText } from '@/device/storage/storage';

import { entryStore } from './entryStore';

/** Fields that must not be stored: with one of them, a stranger could pay, sign in or spend as the guest. */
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
  // The cache stores the answers to these two under a name that contains the secret.
  Query: ['giftCardRedemptionDetail', 'session'],
  Session: ['csrf'],
  UserGiftCard: ['redemptionToken'],
};

const log = logger.extend('API_CLIENT');

/** About 26 menus, or fewer with other answers. A larger copy would slow down the app's start. */
const MAX_ENTRIES = 30_000;

/** A menu this old is useless. The age counts from the latest answer, so an unused phone keeps its copy. */
const LONGEST_KEPT_MS = 30 * 24 * 60 * 60_000;

/** The longest time that the app's start waits for the copy, or a sign-out for its end. Both then go on without. */
const PATIENCE_MS = 1000;

const VERSION = 'version';

/** The time of each answer has its own entry. The entry's name is this text and the answer's name. */
const TIME_OF = 'time of ';

/** The number of copies opened so far. Only the latest belongs to the current client, and may still change. */
let copies = 0;

/** The key of a note that the copy must not be read, as it may hold a signed-out customer. */
const OUTDATED = 'outdated-order-api-cache';

/** The device may refuse to delete the copy, or the app may be closed meanwhile. The next read then deletes it. */
async function startAnew(): Promise<SerializedEntries> {
  setStoredText(OUTDATED, 'true');
  await entryStore.clear();
  removeStoredText(OUTDATED);
  await entryStore.write({ [VERSION]: getAppVersion() });
  return {};
}

/** The cache parses the values later, where one that is damaged would keep the app from starting. */
function checkIfReadable(value?: string): boolean {
  try {
    JSON.parse(value?.replace(/^:/, '') ?? 'null');
    return true;
  } catch {
    return false;
  }
}

async function readCopy(): Promise<SerializedEntries> {
  if (getStoredText(OUTDATED)) return startAnew();
  const { [VERSION]: version, ...entries } = await entryStore.read();
  // Another version of the app may know other types than those in the copy.
  if (version !== getAppVersion()) return startAnew();
  if (!Object.values(entries).every(checkIfReadable)) return startAnew();
  const known = findReachableEntries(entries, chooseAnswers(entries));
  const lost = Object.keys(entries).filter((name) => !(name.replace(TIME_OF, '') in known));
  if (lost.length > 0) await entryStore.write(Object.fromEntries(lost.map((name) => [name, undefined])));
  return known;
}

/**
 * The names of the answers to keep, the newest first. Answers to questions without arguments always stay, such as the
 * customer and the cart: without them, a start without a network would treat a customer as a guest. A time in the
 * future was written while the clock was wrong, and counts as now. Otherwise all later answers would look too old.
 */
function chooseAnswers(entries: SerializedEntries): string[] {
  const now = Date.now();
  const names = Object.keys(entries).filter(checkIfAnswer);
  const general = names.filter((name) => !name.includes('('));
  const particular = names
    .filter((name) => name.includes('('))
    .map((name) => ({ name, time: Math.min(now, Number(entries[TIME_OF + name] ?? 0)) }))
    .sort((first, second) => second.time - first.time);
  const latest = particular[0]?.time ?? 0;
  const fresh = particular.filter(({ time }) => latest - time <= LONGEST_KEPT_MS);
  return [...general, ...fresh.map(({ name }) => name)];
}

const checkIfAnswer = (name: string) => name.startsWith('Query.');

function giveUp(): Promise<never> {
  return new Promise((_, reject) => setTimeout(() => reject(new Error('The storage is too slow')), PATIENCE_MS));
}

/** The stored copy of the cache. When it is missing or the storage is full, the app works without it. */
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
      const now = String(Date.now());
      const times = fit
        .filter(([name]) => checkIfAnswer(name))
        .map(([name, value]) => [TIME_OF + name, value && now] as const);
      await entryStore.write(Object.fromEntries([...fit, ...times])).catch((error) => {
        log.warn('Answers not stored', error);
        // What should have gone is still there.
        if (fit.some(([, value]) => value === undefined)) setStoredText(OUTDATED, 'true');
      });
    },
  };
}

export async function clearOfflineStorage(): Promise<void> {
  copies += 1;
  await Promise.race([startAnew(), giveUp()]).catch((error) => log.warn('Stored answers not removed', error));
}

const names = Object.values(secretFields).flat().join('|');

/** An entry's name is the path to its value: `Query%2echatToken.token`, `Query.restaurant({"id":"soho"})`. */
const secretEntry = new RegExp(`^Session:|(\\.|%2e)(${names})($|[.(]|%2e)`);

/** Whether an entry of the cache is secret, and must not be stored on the device. */
function checkIfSecretEntry(name: string): boolean {
  return secretEntry.test(name);
}

/**
 * The entries that these answers refer to, for as many answers as there is room. The cache removes other entries from
 * its memory, but not from the device.
 */
function findReachableEntries(entries: SerializedEntries, answers: readonly string[]): SerializedEntries {
  const namesByRecord = new Map<string, string[]>();
  for (const name of Object.keys(entries)) {
    const record = name.slice(0, name.indexOf('.'));
    const names = namesByRecord.get(record);
    if (names) names.push(name);
    else namesByRecord.set(record, [name]);
  }

  const reachable: SerializedEntries = {};
  let count = 0;
  const seen = new Set<string>();
  for (const answer of answers) {
    const found = [answer];
    // The loop adds to this list while it runs.
    for (const name of found) {
      const value = entries[name];
      // A value with a colon at its start is a link to other records.
      if (!value?.startsWith(':')) continue;
      const links: (string | null)[] = [JSON.parse(value.slice(1))].flat(Number.POSITIVE_INFINITY);
      for (const link of links) {
        const record = link?.replaceAll('.', '%2e');
        if (!record || seen.has(record)) continue;
        seen.add(record);
        found.push(...(namesByRecord.get(record) ?? []));
      }
    }
    count += found.length;
    if (count > MAX_ENTRIES) break;
    for (const name of found) reachable[name] = entries[name];
  }
  return reachable;
}
