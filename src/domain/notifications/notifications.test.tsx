import { renderHook } from '@testing-library/react';

import { localNotifications } from '@/device/localNotifications';
import { CartProviders } from '@/domain/cart/testing/CartProviders';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { liveActivities } from '@/services/live-activities/liveActivities';

import { useOrderFeedbackNotifications } from './orderFeedbackNotifications';
import { useNotificationType } from './orderStatusNotifications';

jest.mock('@/domain/flags/useFeatureFlag', () => ({ useFeatureFlag: jest.fn() }));

const now = new Date(2026, 2, 4, 12, 0);

beforeEach(() => {
  jest.useFakeTimers({ now });
  jest.spyOn(console, 'debug').mockImplementation();
  jest.mocked(useFeatureFlag).mockReturnValue(true);
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it.each([
  ['2026-03-04 12:30:00+09:00', new Date(2026, 2, 4, 13, 0)],
  ['2026-03-04T11:59:00', undefined],
  ['', undefined],
])('asks for feedback half an hour after "%s"', async (wantedTime, date) => {
  jest.mocked(useFeatureFlag).mockImplementation((key) => (key.endsWith('delay') ? 30 : true) as never);
  const schedule = jest.spyOn(localNotifications, 'schedule').mockRejectedValue(new Error('refused'));
  const { result } = renderHook(useOrderFeedbackNotifications, { wrapper: CartProviders });

  await result.current.scheduleOrderFeedbackNotification({ orderId: '42', wantedTime });

  expect(schedule.mock.calls).toEqual(date ? [[expect.objectContaining({ id: 'order-feedback-42', date })]] : []);
});

const soon = { wantedTime: '2026-03-04T15:59:00', canTrackOrderStatus: true };

it.each([
  ['available', soon, { notificationType: 'LIVE_ACTIVITY' }],
  ['available', { ...soon, wantedTime: '2026-03-04T16:00:00' }, { notificationType: 'PUSH' }],
  ['available', { ...soon, canTrackOrderStatus: false }, { reason: 'Order is not trackable.' }],
  ['not-supported', soon, { notificationType: 'PUSH', reason: 'Live Activity is not supported.' }],
] as const)('picks how to tell of an order where live activities are %s: %j', (status, order, choice) => {
  jest.spyOn(liveActivities, 'getStatus').mockReturnValue(status);
  const { result } = renderHook(useNotificationType, { wrapper: CartProviders });
  expect(result.current(order)).toMatchObject(choice);
});
