import { Platform } from 'react-native';

import { readSentEvents } from '@/services/outside/sentEvents';

import { initDatadog } from './initDatadog';
import { ImagePrivacyLevel, SessionReplay } from './SessionReplay';

afterEach(() => jest.restoreAllMocks());

it.each(['android', 'ios'] as const)('starts the monitoring, then the replay of sessions, on %s', async (system) => {
  jest.replaceProperty(Platform, 'OS', system);
  const start = readSentEvents().length;
  await initDatadog();
  await SessionReplay.enable({ imagePrivacyLevel: ImagePrivacyLevel.MASK_ALL });

  const masked = { textAndInputPrivacyLevel: 'MASK_SENSITIVE_INPUTS', touchPrivacyLevel: 'SHOW' };
  expect(readSentEvents().slice(start)).toMatchObject([
    { operation: 'init', details: [{ serviceName: `order-app-${system}` }, { sessionSampleRate: 100 }] },
    {
      operation: 'enableSessionReplay',
      details: [{ ...masked, imagePrivacyLevel: 'MASK_NONE', replaySampleRate: 100 }],
    },
    { operation: 'enableSessionReplay', details: [{ ...masked, imagePrivacyLevel: 'MASK_ALL' }] },
  ]);
});
