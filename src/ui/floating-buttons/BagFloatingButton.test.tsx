import { act, fireEvent, screen } from '@testing-library/react';
import { Stack, usePathname } from 'expo-router';
import { Text } from 'react-native';

import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { setWindowSize } from '@/plinth/theme/setWindowSize';

import { useBagCount } from '../../domain/cart/useCart';
import { renderRoutes } from '../testing/renderRoutes';
import { BagFloatingButton } from './FloatingButtons';

jest.mock('../../domain/cart/useCart', () => ({
  ...jest.requireActual('../../domain/cart/useCart'),
  useBagCount: jest.fn(),
}));

const calls: string[] = [];
const Home = () => <BagFloatingButton onPress={() => calls.push(window.location.pathname)} />;
const Bag = () => <Text>{usePathname()}</Text>;

it.each([
  ['a phone', 390, 12, 'View bag9+'],
  ['a phone with an empty bag', 390, 0, undefined],
  ['a wider screen', 720, 2, undefined],
])('opens the bag from %s', async (_, width, bagCount, text) => {
  fakeOrderApi({});
  setWindowSize(width);
  jest.mocked(useBagCount).mockReturnValue({ bagCount });
  await renderRoutes({ _layout: () => <Stack />, index: Home, bag: Bag }, '/');
  const button = screen.queryByTestId('bag.access');
  expect(button?.textContent).toBe(text);
  if (!button) return;

  await act(async () => fireEvent.click(button));
  expect(calls).toEqual(['/']);
  expect(screen.getByText('/bag')).toBeTruthy();
});
