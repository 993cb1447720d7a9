import { randomUUID } from 'expo-crypto';
import { Platform } from 'react-native';

import { findPosition } from '@/device/findPosition';
import { locationPermission } from '@/device/permissions/locationPermission';
import { getStoredText, setStoredText } from '@/device/storage/storage';
import { askConsent } from '@/services/consent/consent';
import { fetchJson, settleWithin } from '@/services/outside/requests';

import type { RadarConversion, RadarEvent } from './radar';

const DEVICE_KEY = 'radar-device';
const PATIENCE_MS = 10_000;

/** Speaks to the company's HTTP addresses: its own packages would ask guests for permissions. */
export function connectRadar(key: string) {
  /** Known once this run of the app has found the position. */
  let deviceId: string | undefined;

  function send<Answer>(path: string, report: object): Promise<Answer> {
    const headers = { authorization: key, 'content-type': 'application/json' };
    return fetchJson(new URL(`https://api.radar.io/v1/${path}`), headers, PATIENCE_MS, { deviceId, ...report });
  }

  return {
    async getPermissionsStatus(): Promise<string> {
      const isAllowed = (await askConsent('advertising')) && (await locationPermission.read()).status === 'granted';
      return isAllowed ? 'GRANTED_FOREGROUND' : 'DENIED';
    },
    async trackOnce(userId?: string) {
      const position = await settleWithin(PATIENCE_MS, findPosition({ mayAsk: false }));
      if (!position) throw new Error('The device has not found its position');
      const { latitude, longitude, accuracy } = position.coords;
      deviceId = getStoredText(DEVICE_KEY) ?? randomUUID();
      setStoredText(DEVICE_KEY, deviceId);
      const deviceType = Platform.select({ ios: 'iOS', android: 'Android', default: 'Web' });
      const report = { userId, deviceType, latitude, longitude, accuracy, foreground: true, stopped: true };
      const { events } = await send<{ events?: readonly RadarEvent[] }>('track', report);
      return { status: 'SUCCESS', events };
    },
    async logConversion({ name, revenue, metadata }: RadarConversion, userId?: string): Promise<void> {
      // The company connects a conversion with the place where the guest is.
      if (!deviceId || !(await askConsent('advertising'))) return;
      await send('events', { userId, name, metadata: { ...metadata, revenue }, createdAt: new Date().toISOString() });
    },
  };
}
