import * as notifications from 'expo-notifications';

import type { localNotifications as phoneNotifications } from './localNotifications';

jest.mock('expo-notifications', () => ({
  addNotificationResponseReceivedListener: jest.fn(),
  clearLastNotificationResponse: jest.fn(),
  getLastNotificationResponse: jest.fn(),
}));

// By its full name, or the browser's would take its place.
const phone: { localNotifications: typeof phoneNotifications } = jest.requireActual('./localNotifications.ts');

const tap = (identifier: string, date: number) =>
  ({ notification: { date, request: { identifier, content: { data: { orderId: '9' } } } } }) as never;

it('tells of each tap once, also when the app that it has opened starts again', () => {
  const { addNotificationResponseReceivedListener, clearLastNotificationResponse, getLastNotificationResponse } =
    jest.mocked(notifications);
  const taps: string[] = [];
  addNotificationResponseReceivedListener.mockImplementation((listener) => {
    listener(tap('a', 1));
    return { remove() {} };
  });
  getLastNotificationResponse.mockReturnValue(tap('a', 1));
  const listen = () => phone.localNotifications.onTap(({ id }) => taps.push(id));
  listen();
  listen();
  expect(taps).toEqual(['a']);
  expect(clearLastNotificationResponse).toHaveBeenCalled();

  getLastNotificationResponse.mockReturnValue(tap('a', 2));
  listen();
  expect(taps).toEqual(['a', 'a']);
});
