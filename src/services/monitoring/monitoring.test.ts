import { readSentEvents } from '@/services/outside/sentEvents';

import { initDatadog } from './initDatadog';
import { ImagePrivacyLevel, SessionReplay } from './SessionReplay';

it('starts the monitoring, then the replay of sessions', async () => {
  await initDatadog();
  await SessionReplay.enable({ imagePrivacyLevel: ImagePrivacyLevel.MASK_ALL });

  const masked = { textAndInputPrivacyLevel: 'MASK_SENSITIVE_INPUTS', touchPrivacyLevel: 'SHOW' };
  expect(readSentEvents()).toMatchObject([
    { operation: 'init', details: [{ serviceName: 'order-app-android' }, { sessionSampleRate: 100 }] },
    {
      operation: 'enableSessionReplay',
      details: [{ ...masked, imagePrivacyLevel: 'MASK_NONE', replaySampleRate: 100 }],
    },
    { operation: 'enableSessionReplay', details: [{ ...masked, imagePrivacyLevel: 'MASK_ALL' }] },
  ]);
});
