import { act, renderHook } from '@testing-library/react';

import { notificationTaps } from '@/device/notificationTaps';
import { storage } from '@/device/storage/storage';
import { CartProviders } from '@/domain/cart/testing/CartProviders';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useIsLoggedIn } from '@/domain/session/authState';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { radarClient } from '@/services/geofencing/radar';
import { readSentEvents } from '@/services/outside/sentEvents';

import { useRadarNotificationOpened, useSyncRadarMarketingPushTags } from './radarNotifications';

jest.mock('@/domain/flags/useFeatureFlag', () => ({ useFeatureFlag: jest.fn() }));
jest.mock('@/domain/session/authState', () => ({
  ...jest.requireActual('@/domain/session/authState'),
  useIsLoggedIn: jest.fn(),
}));

beforeEach(() => {
  jest.mocked(useFeatureFlag).mockReturnValue(true);
  jest.mocked(useIsLoggedIn).mockReturnValue(true);
});
afterEach(() => jest.useRealTimers());

it('reports an opened message twice, and not again after the next sign-in', async () => {
  jest.useFakeTimers();
  fakeOrderApi({});
  const start = readSentEvents().length;
  const news = () =>
    readSentEvents()
      .slice(start)
      .filter(({ service }) => service === 'Braze')
      .map(({ details }) => details);
  const { rerender } = renderHook(useRadarNotificationOpened, { wrapper: CartProviders });
  const tap = (campaignMetadata?: unknown) =>
    act(async () => notificationTaps.report({ id: '1', data: { campaignMetadata } }));
  await tap();
  await tap({ brazeCanvasId: '' });
  await tap({ brazeCanvasId: 'c1' });
  expect(news()).toEqual([['radar_notification_opened', { brazeCanvasId: 'c1' }]]);

  for (const isLoggedIn of [false, true]) {
    jest.mocked(useIsLoggedIn).mockReturnValue(isLoggedIn);
    rerender();
    if (!isLoggedIn) await tap({ brazeCanvasId: 'c2' });
  }
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(news().slice(1)).toEqual([['radar_notification_post_open', { brazeCanvasId: 'c1' }]]);
});

it('copies the choice of marketing pushes once it is known, and never again', async () => {
  storage.clearAll();
  const addTags = jest.spyOn(radarClient, 'addTags');
  const removeTags = jest.spyOn(radarClient, 'removeTags');
  const category = { __typename: 'NotificationCategory', id: 'marketing', displayName: 'Offers', emailSubscribe: true };
  const answer = (hasResolved: boolean) => ({
    data: {
      getUserNotificationPreferences: {
        __typename: 'UserNotificationPreferences',
        notificationCategories: [{ ...category, pushSubscribe: hasResolved, hasResolved }],
      },
    },
  });
  const startApp = async (GetUserNotificationPreferences: object) => {
    const api = fakeOrderApi({ GetUserNotificationPreferences });
    const app = renderHook(() => useSyncRadarMarketingPushTags({ isReady: true }), { wrapper: CartProviders });
    await act(() => new Promise((resolve) => setTimeout(resolve, 20)));
    app.unmount();
    return api.names();
  };

  await startApp(new Error('Lost'));
  await startApp(answer(false));
  expect(addTags).not.toHaveBeenCalled();
  await startApp(answer(true));
  expect(addTags).toHaveBeenCalledTimes(1);
  expect(await startApp(answer(true))).not.toContain('GetUserNotificationPreferences');
  expect(removeTags).not.toHaveBeenCalled();
});
