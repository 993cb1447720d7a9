import { randomUUID } from 'expo-crypto';

import { getEnvVars } from '@/common/settings/getEnvVars';
import { getStoredRecord, setStoredText } from '@/device/storage/storage';
import { createOutbox } from '@/services/outside/outbox';
import { post } from '@/services/outside/requests';

import type { MixpanelClient } from './mixpanel';

type Properties = Readonly<Record<string, unknown>>;

/** The identity that events count for. It is kept when the app closes. */
interface Identity {
  deviceId: string;
  /** The id of the signed-in customer. */
  userId?: string;
  /** The properties that are sent with every event. */
  superProperties: Properties;
  /** The properties that wait for a sign-in, because a guest has no profile. */
  heldProperties: Properties;
}

interface Report {
  id: string;
  endpoint: '/track' | '/engage';
  content: object;
}

const IDENTITY_KEY = 'mixpanel-identity';

/** Speaks to the company's HTTP endpoints: its own packages send whole addresses, and mix up guests and customers. */
export function openMixpanel(token: string): MixpanelClient {
  // Without a scheme, a browser would send the events to the app's own site.
  const host = (getEnvVars().MIXPANEL_HOST || 'api.mixpanel.com').replace(/^(?!https?:)/, 'https://');

  const outbox = createOutbox<Report>('mixpanel-reports', async (batch) => {
    for (const endpoint of ['/track', '/engage'] as const) {
      const contents = batch.filter((report) => report.endpoint === endpoint).map(({ content }) => content);
      // This format needs no preflight request, which browsers would send for JSON.
      const body = `data=${encodeURIComponent(JSON.stringify(contents))}`;
      if (contents.length > 0) await post(host + endpoint, 'application/x-www-form-urlencoded', body);
    }
  });

  function changeIdentity(identity: Identity): Identity {
    setStoredText(IDENTITY_KEY, JSON.stringify(identity));
    return identity;
  }

  /** The next person on this device must not find the customer's reports, which have their name and e-mail address. */
  function forgetCustomer(): Identity {
    outbox.sendOrDelete();
    return begin();
  }

  const begin = () => changeIdentity({ deviceId: randomUUID(), superProperties: {}, heldProperties: {} });

  function readIdentity(): Identity {
    const stored = getStoredRecord<Identity>(IDENTITY_KEY);
    return stored?.deviceId ? stored : begin();
  }

  function add(endpoint: Report['endpoint'], content: object, id: string = randomUUID()): void {
    outbox.add({ id, endpoint, content });
  }

  const client = {
    async start() {
      outbox.start();
    },
    async startAsGuest() {
      if (readIdentity().userId) forgetCustomer();
    },
    async identify(userId: string) {
      const known = readIdentity();
      if (known.userId === userId) return;
      const identity = known.userId ? forgetCustomer() : known;
      changeIdentity({ ...identity, userId, heldProperties: {} });
      await client.track('$identify', { $anon_distinct_id: `$device:${identity.deviceId}` });
      if (Object.keys(identity.heldProperties).length > 0) await client.setUserProperties(identity.heldProperties);
    },
    async reset() {
      forgetCustomer();
    },
    async registerSuperProperties(properties: object) {
      const identity = readIdentity();
      changeIdentity({ ...identity, superProperties: { ...identity.superProperties, ...properties } });
    },
    async setUserProperties(properties: object) {
      const identity = readIdentity();
      const { userId, heldProperties } = identity;
      if (userId) add('/engage', { $token: token, $distinct_id: userId, $set: properties });
      else changeIdentity({ ...identity, heldProperties: { ...heldProperties, ...properties } });
    },
    async track(name: string, payload?: object, time = Date.now()) {
      const { deviceId, userId, superProperties } = readIdentity();
      // With this id, the company recognizes an event that arrives twice.
      const id = randomUUID();
      const properties = {
        ...superProperties,
        ...payload,
        token,
        time,
        distinct_id: userId ?? `$device:${deviceId}`,
        $device_id: deviceId,
        $user_id: userId,
        $insert_id: id,
      };
      add('/track', { event: name, properties }, id);
    },
  };
  return client;
}
