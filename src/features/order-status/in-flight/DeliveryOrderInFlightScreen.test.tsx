import { act, fireEvent, screen } from '@testing-library/react';
import { Stack, usePathname } from 'expo-router';
import { Text } from 'react-native';

import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { DeliveryOrderInFlightScreen } from './DeliveryOrderInFlightScreen';

const Path = () => <Text>{usePathname()}</Text>;
const routes = {
  _layout: () => <Stack />,
  index: Path,
  'delivery-order-in-flight/index': DeliveryOrderInFlightScreen,
  'order-status/[orderId]/index': Path,
};

it.each([
  ['Order status', '/order-status/60025'],
  ['Close', '/'],
])('leads by "%s" to %s', async (name, path) => {
  fakeOrderApi({});
  setWindowSize(1024);
  await renderRoutes(routes, '/delivery-order-in-flight?orderId=60025');
  await act(async () => fireEvent.click(screen.getByRole('button', { name })));
  expect(screen.getByText(path)).toBeTruthy();
  expect(screen.queryByText('You already have an order on the way')).toBeNull();
});
