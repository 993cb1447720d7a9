import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { Link, Stack, usePathname } from 'expo-router';
import { Text } from 'react-native';

import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { MenuContentNavigationHeader } from './MenuContentNavigationHeader';

const Menu = () => <MenuContentNavigationHeader orderChannel="outpost" locationName="Lantern Building" />;
const Locations = () => <Text>{usePathname()}</Text>;
const Home = () => <Link href="/menu">Home</Link>;
const routes = { _layout: () => <Stack />, index: Home, menu: Menu, locations: Locations };

const press = (label: string) => act(async () => fireEvent.click(screen.getByLabelText(label)));

beforeEach(() => {
  fakeOrderApi({});
  setWindowSize(390);
});

it('leads back to where the guest came from', async () => {
  await renderRoutes(routes, '/');
  await act(async () => fireEvent.click(screen.getByText('Home')));
  expect(screen.getByText(/^Outpost/).closest('[role=heading]')?.textContent).toBe('Outpost at Lantern Building');
  await press('Go back');
  await waitFor(() => expect(window.location.pathname).toBe('/'));
});

it('has nothing to go back to when a link opened the menu, and closes it for other locations', async () => {
  await renderRoutes(routes, '/menu');
  expect(screen.queryByLabelText('Go back')).toBeNull();
  await press('Close');
  expect(screen.getByText('/locations')).toBeTruthy();
});
