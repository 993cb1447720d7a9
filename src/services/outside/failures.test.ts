import { snapPixel } from '@/services/advertising/snapPixel';
import { googleAnalytics } from '@/services/analytics/googleAnalytics';
import { mixpanel } from '@/services/analytics/mixpanel';
import { initializeRadarIfNeeded, setRadarUserId } from '@/services/geofencing/radar';
import { braze } from '@/services/messaging/braze';
import { initDatadog } from '@/services/monitoring/initDatadog';

jest.mock('./listeningServices', () => ({
  ...jest.requireActual('./listeningServices'),
  createRecorder: () => () => () => {
    throw new Error('Unreachable');
  },
}));

it.each([
  ['Snap', () => snapPixel.init()],
  ['Google Analytics', () => googleAnalytics.resetAnalyticsData()],
  ['Mixpanel', () => mixpanel.track('bag.view')],
  ['Braze', () => braze.init()],
  ['Datadog', () => initDatadog()],
  ['Radar', () => initializeRadarIfNeeded('key')],
  ['Radar', () => setRadarUserId('u1')],
])('keeps the app going when %s fails', async (_name, call) => {
  await expect(call()).resolves.toBeUndefined();
});
