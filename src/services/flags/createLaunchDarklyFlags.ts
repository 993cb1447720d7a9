import type { LDContext, LDFlagSet, ReactNativeLDClient } from '@launchdarkly/react-native-client-sdk';
import { Platform } from 'react-native';

import { noop } from '@/common/functions/noop';
import { logger } from '@/common/logger/logger';
import { getStoredText } from '@/device/storage/getStoredText';
import { removeStoredText } from '@/device/storage/removeStoredText';
import { setStoredText } from '@/device/storage/setStoredText';

import type { FlagRecord, FlagService, TargetingContext } from './flagService';

const storage = {
  get: async (key: string) => getStoredText(key),
  set: async (key: string, value: string) => setStoredText(key, value),
  clear: async (key: string) => removeStoredText(key),
};

const log = logger.extend('LaunchDarkly');

/** The client's errors name the customer at their end, and its lesser news name them anywhere. */
const clientLogger = {
  error: (text: unknown) => log.error(String(text).replace(/, context: .*/s, '')),
  warn: log.warn,
  info: noop,
  debug: noop,
};

type Client = Pick<ReactNativeLDClient, 'on' | 'identify' | 'allFlags' | 'track'>;

async function openClient(mobileKey: string): Promise<Client> {
  // A browser's Platform has no constants, and the client reads them while it loads.
  if (!Platform.constants) Object.assign(Platform, { constants: {} });
  const { AutoEnvAttributes, ReactNativeLDClient } = await import('@launchdarkly/react-native-client-sdk');
  return new ReactNativeLDClient(mobileKey, AutoEnvAttributes.Enabled, { storage, logger: clientLogger });
}

function toContext({ id, ...person }: TargetingContext): LDContext {
  return id ? { kind: 'user', key: id, ...person } : { kind: 'user', anonymous: true };
}

/** The flag service's own client, loaded when somebody first asks for flags. */
export function createLaunchDarklyFlags(mobileKey: string, open = openClient): FlagService {
  const listeners = new Set<() => void>();
  let client: Promise<Client> | undefined;
  let flags: FlagRecord = {};
  let asked: { for: string; answer: Promise<void> } | undefined;

  function takeOver(served: LDFlagSet): void {
    flags = served;
    for (const listener of listeners) listener();
  }

  async function start(): Promise<Client> {
    const opened = await open(mobileKey);
    opened.on('change', () => takeOver(opened.allFlags()));
    return opened;
  }

  async function ask(context: TargetingContext): Promise<void> {
    client ??= start();
    const opened = await client;
    await opened.identify(toContext(context));
    takeOver(opened.allFlags());
  }

  return {
    identify: (context) => {
      // The app starts with a guest's values, and asks again once it knows that a guest it is.
      const person = JSON.stringify(context);
      if (asked?.for !== person) asked = { for: person, answer: ask(context) };
      return asked.answer;
    },
    getFlags: () => flags,
    subscribe: (listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    track: (name, payload) => void client?.then((opened) => opened.track(name, payload), noop),
  };
}
