import { act, screen } from '@testing-library/react';
import { addSeconds } from 'date-fns/addSeconds';
import { Stack, useLocalSearchParams } from 'expo-router';
import { Text } from 'react-native';

import { localNotifications } from '@/device/localNotifications';
import { usePushNotifications } from '@/domain/notifications/usePushNotifications';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { renderRoutes } from '@/ui/testing/renderRoutes';

const shown: { onclick?: () => void }[] = [];
Object.assign(globalThis, {
  Notification: class {
    onclick?: () => void;
    static permission = 'granted';
    static requestPermission = async () => 'granted';
    constructor() {
      shown.push(this);
    }
    close() {}
  },
});

function Layout() {
  usePushNotifications();
  return <Stack />;
}
const routes = {
  _layout: Layout,
  index: () => <Text>Home</Text>,
  bag: () => <Text>Bag</Text>,
  'feedback/[orderId]': () => <Text>Rate {useLocalSearchParams<{ orderId: string }>().orderId}</Text>,
};

it.each([
  ['order-feedback-42', { orderId: '42' }, 'Rate 42'],
  ['order-feedback-42', { orderId: '' }, 'Bag'],
  ['news', { orderId: '42' }, 'Bag'],
  ['news', { uri: 'https://order.ostrel.example/feedback/7?from=push' }, 'Rate 7'],
  ['news', { uri: 'ostrel-order://feedback/8' }, 'Rate 8'],
])('leads from a tap on "%s" with %j to "%s"', async (id, data, text) => {
  jest.spyOn(window, 'focus').mockImplementation();
  fakeOrderApi({});
  await renderRoutes(routes, '/bag');
  jest.useFakeTimers();
  const look = { title: 'How was it?', body: '', channel: { id: '1', name: 'Orders' }, color: '#000' };
  await localNotifications.schedule({ ...look, id, data, date: addSeconds(new Date(), 1) });
  await act(() => jest.advanceTimersByTimeAsync(1_500));
  await act(async () => shown.at(-1)?.onclick?.());
  jest.useRealTimers();
  expect(await screen.findByText(text)).toBeTruthy();
});
