import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { usePathname } from 'expo-router';
import { Text } from 'react-native';

import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { restaurant } from '../testing/restaurant';
import { MenuContentHeader, type MenuContentHeaderProps } from './MenuContentHeader';

const deliveryDetailsData = { completeAddress: '1 Main St, Boston, MA 02110', deliveryEstimate: '25-35' };
const Path = () => <Text>{usePathname()}</Text>;

async function open(props: Partial<MenuContentHeaderProps>) {
  const Menu = () => (
    <MenuContentHeader restaurantData={restaurant} locationName="Seaport" orderChannel="pickup" {...props}>
      <Text>Bowls</Text>
    </MenuContentHeader>
  );
  await renderRoutes({ index: Menu, locations: Path, chat: Path }, '/');
}

const press = (name: string) => act(async () => fireEvent.click(screen.getByRole('button', { name })));

beforeEach(() => {
  fakeOrderApi({});
  // A Tuesday at noon, where the store is.
  jest.useFakeTimers({ now: new Date('2024-03-05T17:00:00Z'), advanceTimers: true });
});
afterEach(() => jest.useRealTimers());

const hoursLine = 'Open until 9:00pm';
const fee =
  'Thanks for choosing delivery. $3 goes directly to our delivery partner. No service fee. Tips are separate + optional.';

it.each<[width: number, props: Partial<MenuContentHeaderProps>, texts: string[]]>([
  [720, {}, [`Pickup from Seaport · ${hoursLine}`, 'Change location', 'More info', 'The street is being repaved.', 'Bowls']],
  [
    720,
    { orderChannel: 'delivery', locationName: 'Home', deliveryDetailsData },
    [
      'Delivery to Home · 1 Main St, Boston, MA 02110 · Delivers in 25-35 minutes',
      'Change location',
      fee,
      'Bowls',
    ],
  ],
  [390, {}, ['Bowls']],
  [390, { orderChannel: 'delivery', deliveryDetailsData }, [fee, 'Bowls']],
  [
    390,
    { orderChannel: 'delivery', restaurantData: { ...restaurant, showDeliveryFeeDisclosure: false } },
    ['Bowls'],
  ],
])('in a window %i wide, with %j', async (width, props, texts) => {
  setWindowSize(width);
  await open(props);
  expect(screen.getByRole('banner').textContent).toBe(texts.join(''));
});

it('leads from an outpost to the support chat, and to other locations', async () => {
  setWindowSize(1024);
  const onContactUs = jest.fn();
  await open({ orderChannel: 'outpost', onContactUs });
  await press('More info');
  await act(async () => fireEvent.click(screen.getByText('Contact Us')));
  expect(onContactUs).toHaveBeenCalledTimes(1);
  await waitFor(() => expect(screen.getByText('/chat')).toBeTruthy());
});

it('opens the search for locations, unless the screen has a way of its own', async () => {
  setWindowSize(1024);
  const changeLocation = jest.fn();
  await open({ changeLocation });
  await press('Change location');
  expect(changeLocation).toHaveBeenCalled();
});
