import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { router, Stack } from 'expo-router';
import { createActor } from 'xstate';

import { GlobalAppStateProvider, useGlobalAppState } from '@/domain/app-state/globalAppState';
import { openSandboxApi } from '@/domain/cart/testing/openSandboxApi';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { MenuContentRestaurantDocument } from '@/domain/menu/MenuContent.generated';
import { LastInteractedStoreMachine, type Store } from '@/domain/store/LastInteractedStoreMachine';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { contentClients } from '@/services/content/contentClients';
import { NoticeBannersOverlay } from '@/ui/notice-banners/NoticeBannersOverlay';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import {
  ProductDetailsBaseProductDocument,
  ProductDetailsProductForRestaurantDocument,
} from './data/ProductDetails.generated';
import { ProductDetailsScreen } from './ProductDetailsScreen';

jest.mock('@/domain/flags/useFeatureFlag', () => {
  const { useFeatureFlag } = jest.requireActual('@/domain/flags/useFeatureFlag');
  return { useFeatureFlag: jest.fn(useFeatureFlag) };
});
const { useFeatureFlag: readFlag } = jest.requireActual('@/domain/flags/useFeatureFlag');

const hudsonSquare = { restaurantId: '101', restaurantName: 'Hudson Square', restaurantSlug: 'hudson-square' };

let storeMachine = createActor(LastInteractedStoreMachine);

function Layout() {
  const machines = { ...useGlobalAppState(), lastInteractedStoreMachineRef: storeMachine };
  return (
    <GlobalAppStateProvider machines={machines}>
      <Stack screenOptions={{ headerShown: false }} />
      <NoticeBannersOverlay />
    </GlobalAppStateProvider>
  );
}

function startApi() {
  const api = openSandboxApi();
  api.answers.ProductDetailsBaseProduct = api.answer(ProductDetailsBaseProductDocument);
  api.answers.ProductDetailsProductForRestaurant = api.answer(ProductDetailsProductForRestaurantDocument);
  api.answers.MenuContentRestaurant = api.answer(MenuContentRestaurantDocument);
  return api;
}

const Blank = () => null;

async function open(store?: Store, dish = 'blistered-broccoli') {
  storeMachine = createActor(LastInteractedStoreMachine).start();
  if (store) storeMachine.send({ type: 'SET_LAST_INTERACTED_MENU_STORE', store });
  const routes = {
    _layout: Layout,
    index: Blank,
    'product-details/[baseProductSlug]/index': ProductDetailsScreen,
    '[restaurantSlug]/[productSlug]/index': Blank,
  };
  await renderRoutes(routes, `/product-details/${dish}`);
}

const findButton = (name: string) => screen.findByRole('button', { name });

beforeEach(() => {
  setWindowSize(1280, 800);
  readTrackedEvents();
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(contentClients.delivery, 'getEntries').mockResolvedValue([{ fields: {} }]);
  jest
    .mocked(useFeatureFlag)
    .mockImplementation((key) => key === 'DEZO-4497-order-product-details-page-enabled' || readFlag(key));
});
afterEach(() => jest.restoreAllMocks());

it('asks for a store before it names a price', async () => {
  const api = startApi();
  await open();
  expect(await findButton('Select location to order')).toBeTruthy();
  expect(screen.queryByText(/\$/)).toBeNull();
  expect(api.names()).not.toContain('ProductDetailsProductForRestaurant');
});

it.each([
  ['does not sell the dish', '101', 'shoreline-shrimp'],
  ['has run out of it', '104', 'sea-salt-chocolate-cookie'],
])('leads elsewhere, without a price, from a store that %s', async (_, restaurantId, dish) => {
  startApi();
  await open({ ...hudsonSquare, restaurantId }, dish);
  expect(await findButton('Change location to order')).toBeTruthy();
  expect(screen.getByText(/isn’t available at this location/)).toBeTruthy();
  expect(screen.queryByText(/\$/)).toBeNull();
});

it('puts a dish without choices into the bag once', async () => {
  const api = startApi();
  await open(hudsonSquare);
  const button = await findButton('Add to bag');
  expect(screen.getByText('$5.95')).toBeTruthy();
  fireEvent.click(button);
  fireEvent.click(button);
  expect(await screen.findByText('1x Blistered Broccoli added to your bag!')).toBeTruthy();
  expect(api.names().filter((name) => name === 'AddLineItemToCart')).toHaveLength(1);
  expect(readTrackedEvents().map(([name]) => name)).toEqual([
    'product-details.viewed',
    'product-details.quick-add-to-bag-tapped',
    'product-details.quick-add-to-bag.success',
  ]);
});

it('does not take a lost connection for a dish that is not sold, and asks again when pressed', async () => {
  const api = startApi();
  const answer = api.answers.ProductDetailsProductForRestaurant ?? {};
  api.answers.ProductDetailsProductForRestaurant = new Error('Network request failed');
  await open(hudsonSquare);
  fireEvent.click(await findButton('Add to bag'));
  expect(await screen.findByText(/Something went wrong/)).toBeTruthy();
  expect(screen.queryByText(/isn’t available/)).toBeNull();

  api.answers.ProductDetailsProductForRestaurant = answer;
  fireEvent.click(await findButton('Add to bag'));
  expect(await screen.findByText('1x Blistered Broccoli added to your bag!')).toBeTruthy();
});

it('says why a dish stays out of a bag from elsewhere, also when the store answers late', async () => {
  const api = startApi();
  const answer = api.answers.ProductDetailsProductForRestaurant ?? {};
  api.answers.ProductDetailsProductForRestaurant = new Error('Network request failed');
  await open(hudsonSquare);
  const button = await findButton('Add to bag');
  await api.sandbox.addDish('copper-kettle-102');
  api.answers.ProductDetailsProductForRestaurant = answer;
  fireEvent.click(button);
  expect(await screen.findByText(/your bag is for pickup at Gramercy/)).toBeTruthy();
  expect(api.names()).not.toContain('AddLineItemToCart');
});

it('leaves a guest alone who has gone before the store answers', async () => {
  const api = startApi();
  const answer = api.answers.ProductDetailsProductForRestaurant as (request: object) => object;
  api.answers.ProductDetailsProductForRestaurant = new Error('Network request failed');
  await open(hudsonSquare, 'north-pier');
  const button = await findButton('Add to bag');
  let reply = () => {};
  const held = new Promise<void>((resolve) => {
    reply = resolve;
  });
  api.answers.ProductDetailsProductForRestaurant = (request) => held.then(() => answer(request));
  fireEvent.click(button);
  await act(async () => router.navigate('/'));
  await act(async () => reply());
  await act(async () => {});
  expect(window.location.pathname).toBe('/');
});

it('asks for the price of a delivery where the dish is delivered', async () => {
  const api = startApi();
  await open({ restaurantId: '101', addressId: '2001' });
  const getQuestion = () => api.requests.find(({ name }) => name === 'ProductDetailsProductForRestaurant');
  await waitFor(() => expect(getQuestion()?.variables.costChannel).toBe('DELIVERY_COST_CHANNEL'));
});

it('offers to try again when the dish could not be read', async () => {
  const api = startApi();
  const answer = api.answers.ProductDetailsBaseProduct ?? {};
  api.answers.ProductDetailsBaseProduct = new Error('Network request failed');
  await open();
  const retry = await findButton('Retry');
  expect(readTrackedEvents()).toEqual([
    ['product-details.error-viewed', { baseProductSlug: 'blistered-broccoli', reason: 'Cannot resolve base product' }],
  ]);
  api.answers.ProductDetailsBaseProduct = answer;
  fireEvent.click(retry);
  expect(await screen.findByRole('heading', { name: 'Blistered Broccoli' })).toBeTruthy();
});
