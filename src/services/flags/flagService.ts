import type { LDContext, ReactNativeLDClient } from '@launchdarkly/react-native-client-sdk';
import { Platform } from 'react-native';

import { createListeners } from '@/common/functions/createListeners';
import { noop } from '@/common/functions/functions';
import { logger } from '@/common/logger/logger';
import { getAppVersion } from '@/common/settings/environment';
import { getEnvVars } from '@/common/settings/getEnvVars';
import { getStoredText, removeStoredText, setStoredText } from '@/device/storage/storage';
import { createRecorder } from '@/services/outside/listeningServices';
import type { CustomerRecord } from '@/services/outside/personalData';
import { checkIfBesideSandbox } from '@/services/outside/requests';

import standInFlags from './standInFlags.json';

/** Values by flag key. They come from outside the app, so the code that reads a flag checks its type. */
export type FlagRecord = Readonly<Record<string, unknown>>;

/** The customer whose values are wanted. Without an id, a guest's. */
export type TargetingContext = Pick<CustomerRecord, 'id' | 'email' | 'firstName' | 'lastName'>;

export interface FlagService {
  /**
   * Fetches the values for this customer or guest. Only the answer to the last call counts. Throws when the service
   * can't be reached.
   */
  identify(context: TargetingContext): Promise<void>;
  /** The current values. The record stays the same until a value changes. */
  getFlags(): FlagRecord;
  /** Calls the listener whenever a served value changes, until the returned function is called. */
  subscribe(listener: () => void): () => void;
  track(name: string, payload?: object): void;
}

const { LAUNCHDARKLY_MOBILE_KEY } = getEnvVars();

/** How long the client waits for an answer, in seconds. Flags that come later still count. */
const PATIENCE = 2;

export const flagService: FlagService = LAUNCHDARKLY_MOBILE_KEY
  ? createLaunchDarklyFlags(LAUNCHDARKLY_MOBILE_KEY)
  : // Guests of a real order API get the app's defaults, and so no debug menu.
    createStandInFlags(checkIfBesideSandbox() ? standInFlags : { everyone: {}, guests: {}, customers: {}, people: {} });

/** The narrower group wins: a person named by id or e-mail, then guests or customers, then everyone. */
interface FlagGroups {
  everyone: FlagRecord;
  guests: FlagRecord;
  customers: FlagRecord;
  people: Readonly<Record<string, FlagRecord>>;
}

export function createStandInFlags({ everyone, guests, customers, people }: FlagGroups): FlagService {
  const changes = createListeners();
  let flags = everyone;
  return {
    identify: async ({ id, email }) => {
      flags = { ...everyone, ...(id ? customers : guests), ...people[id ?? ''], ...people[email ?? ''] };
      changes.tell();
    },
    getFlags: () => flags,
    subscribe: changes.follow,
    track: createRecorder('LaunchDarkly')('track'),
  };
}

const storage = {
  get: async (key: string) => getStoredText(key),
  set: async (key: string, value: string) => setStoredText(key, value),
  clear: async (key: string) => removeStoredText(key),
};

const log = logger.extend('LaunchDarkly');

/** The client's errors end with the customer's data, which is removed. Lesser messages aren't logged because of it. */
const clientLogger = {
  error: (text: unknown) => log.error(String(text).replace(/, context: .*/s, '')),
  warn: log.warn,
  info: noop,
  debug: noop,
};

type Client = Pick<ReactNativeLDClient, 'on' | 'identify' | 'allFlags' | 'track' | 'close'>;

async function openClient(mobileKey: string): Promise<Client> {
  // A browser's Platform has no constants, and the client reads them while it loads.
  if (!Platform.constants) Object.assign(Platform, { constants: {} });
  const { AutoEnvAttributes, ReactNativeLDClient } = await import('@launchdarkly/react-native-client-sdk');
  // This is also sent as a header, which the service refuses from browsers. There, the app is always the newest.
  const applicationInfo = Platform.OS === 'web' ? undefined : { id: 'com.ostrel.order', version: getAppVersion() };
  const options = { storage, logger: clientLogger, applicationInfo };
  return new ReactNativeLDClient(mobileKey, AutoEnvAttributes.Enabled, options);
}

function toContext({ id, ...person }: TargetingContext): LDContext {
  return id ? { kind: 'user', key: id, ...person } : { kind: 'user', anonymous: true };
}

/** The flag service's own client, which is loaded at the first request for flags. */
export function createLaunchDarklyFlags(mobileKey: string, open = openClient): FlagService {
  const changes = createListeners();
  let client: Promise<Client> | undefined;
  let flags: FlagRecord = {};
  let asked: { for: string; answer: Promise<void> } | undefined;

  /**
   * Each person gets a client of their own. A used one would keep the last person's flags until it hears of others, and
   * a request without an answer would hold up the next.
   */
  async function ask(context: TargetingContext, lastAnswer?: Promise<void>): Promise<void> {
    const last = client;
    // A client that is closed before its answer would report an error.
    Promise.allSettled([lastAnswer])
      .then(async () => (await last)?.close())
      .catch(noop);
    const current = open(mobileKey);
    client = current;
    const opened = await current;
    const takeOver = () => {
      // A closed client may still report the last person's flags.
      if (client !== current) return;
      flags = opened.allFlags();
      changes.tell();
    };
    opened.on('change', takeOver);
    await opened.identify(toContext(context), { timeout: PATIENCE }).finally(takeOver);
  }

  return {
    identify: (context) => {
      // The app asks for a guest's values at its start, and again once it knows that it is a guest's. One request will
      // do.
      const person = JSON.stringify(context);
      if (asked?.for !== person) asked = { for: person, answer: ask(context, asked?.answer) };
      return asked.answer;
    },
    getFlags: () => flags,
    subscribe: changes.follow,
    track: (name, payload) => void client?.then((opened) => opened.track(name, payload), noop),
  };
}
