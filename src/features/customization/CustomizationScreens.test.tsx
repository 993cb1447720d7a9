import { act, screen, waitFor } from '@testing-library/react';
import { router } from 'expo-router';
import { Text } from 'react-native';

import { sessionAnswer } from '@/domain/session/testing/sessionAnswer';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { CustomizationDeliveryScreen, CustomizationEditScreen } from './CustomizationScreens';

const getRestaurant = (slug: string) => ({
  data: {
    locationByAddress: {
      __typename: 'Location',
      restaurant: { __typename: 'Restaurant', id: slug, slug, deliveryFee: 300 },
      vendor: { __typename: 'Vendor', name: 'Courier', restaurantId: '1' },
    },
  },
});

it('loads a dish from the restaurant that delivers to the address today', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const api = fakeOrderApi({ getSession: sessionAnswer(false), CustomizationDeliveryRestaurant: getRestaurant('old') });
  const routes = { index: () => null, 'delivery/[addressId]/[productSlug]': CustomizationDeliveryScreen };
  const getRestaurants = () =>
    api.requests.filter(({ name }) => name === 'CustomizationData').map(({ variables }) => variables.restaurantId);
  await renderRoutes(routes, '/delivery/7/north-pier');
  await waitFor(() => expect(getRestaurants()).toEqual(['old']));

  await act(async () => router.replace('/'));
  api.answers.CustomizationDeliveryRestaurant = getRestaurant('new');
  await act(async () => router.replace('/delivery/7/north-pier'));
  await waitFor(() => expect(getRestaurants().at(-1)).toBe('new'));
});

it('keeps the address of a dish in the bag while the API cannot be reached', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  fakeOrderApi({ getSession: sessionAnswer(false) });
  const routes = {
    '[restaurantSlug]/menu': () => <Text>Menu</Text>,
    '[restaurantSlug]/[productSlug]/edit/[lineItemId]': CustomizationEditScreen,
  };
  await renderRoutes(routes, '/pier/soup/edit/7');
  expect(await screen.findByRole('button', { name: 'Retry' })).toBeTruthy();
  expect(screen.queryByText('Menu')).toBeNull();
});
