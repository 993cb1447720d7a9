import * as notifications from 'expo-notifications';

import { notificationTaps } from './notificationTaps';

jest.mock('expo-notifications', () => ({
  addNotificationResponseReceivedListener: jest.fn(),
  clearLastNotificationResponse: jest.fn(),
  getLastNotificationResponse: jest.fn(),
}));

const tap = (identifier: string, date: number) =>
  ({ notification: { date, request: { identifier, content: { data: { orderId: '9' } } } } }) as never;

it('reports each tap to all followers once, also the one that has opened the app', async () => {
  const { addNotificationResponseReceivedListener, clearLastNotificationResponse, getLastNotificationResponse } =
    jest.mocked(notifications);
  getLastNotificationResponse.mockReturnValue(tap('a', 1));
  // The full name is needed, as otherwise Jest takes the browser's file.
  jest.requireActual('./localNotifications.ts');
  expect(clearLastNotificationResponse).toHaveBeenCalled();
  const [report] = addNotificationResponseReceivedListener.mock.calls[0] ?? [];
  report?.(tap('a', 1));

  const taps: string[] = [];
  const follow = (name: string) => notificationTaps.follow(({ id }) => taps.push(`${name} ${id}`));
  const stop = follow('first');
  follow('second');
  await null;
  expect(taps).toEqual(['first a', 'second a']);
  stop();
  follow('third');
  await null;
  report?.(tap('a', 2));
  expect(taps.slice(2)).toEqual(['second a', 'third a']);
});
