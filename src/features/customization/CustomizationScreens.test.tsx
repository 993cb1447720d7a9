/*
 * Runs the dish screens inside real routes against a fake order API and checks what the guest sees
 * or what was requested. Some cases give fixed answers; others use a sandbox with a cart of its
 * own, which a case can change behind the app's back. Answers, rules, window size and stored
 * preferences are set before the routes render, because the screens ask for their data as they
 * mount. Later changes to `answers` apply to the requests that follow.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { router } from 'expo-router';
import { Text } from 'react-native';

import { storage } from '@/device/storage/storage';
import { openSandboxApi } from '@/domain/cart/testing/openSandboxApi';
import { CustomizationDataDocument } from '@/domain/customization/Customization.generated';
import { DietaryPreferencesProvider } from '@/domain/dietary-preferences/testing/DietaryPreferencesProvider';
import { sessionAnswer } from '@/domain/session/testing/sessionAnswer';
import { useCartQuery } from '@/order-api/documents/Cart.generated';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { CustomizationDeliveryScreen, CustomizationEditScreen, CustomizationScreen } from './CustomizationScreens';

/**
 * The slug serves as the id too, so the `restaurantId` of a later request shows which answer the
 * app used.
 */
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
  // Reads the recorded requests anew at each call, so it can be polled by `waitFor`.
  const getRestaurants = () =>
    api.requests.filter(({ name }) => name === 'CustomizationData').map(({ variables }) => variables.restaurantId);
  await renderRoutes(routes, '/delivery/7/north-pier');
  await waitFor(() => expect(getRestaurants()).toEqual(['old']));

  // Leaving for `/` ends the first visit. The second one has the same address, and would not be a
  // new visit without this step.
  await act(async () => router.replace('/'));
  api.answers.CustomizationDeliveryRestaurant = getRestaurant('new');
  await act(async () => router.replace('/delivery/7/north-pier'));
  // The earlier `old` stays in the list of requests, so only the last entry tells which restaurant
  // the second visit used.
  await waitFor(() => expect(getRestaurants().at(-1)).toBe('new'));
});

/**
 * Makes the app load the cart and shows how many dishes it knows of. Nothing is rendered until
 * there is data, so “Dishes: 0” proves an answer and not just a missing one.
 */
function DishCount() {
  const [{ data }] = useCartQuery();
  return data && <Text>{`Dishes: ${data.cart?.lineItems.length ?? 0}`}</Text>;
}

it('leads to the menu only when the order API says that the dish has gone, whatever the app knew before', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { answers, names, sandbox } = openSandboxApi();
  answers.getSession = sessionAnswer(false);
  const routes = {
    index: DishCount,
    '[restaurantSlug]/menu': () => <Text>Menu</Text>,
    '[restaurantSlug]/[productSlug]/edit/[lineItemId]': CustomizationEditScreen,
  };
  await renderRoutes(routes, '/');
  // Once this shows, the app holds an empty cart. The dish is then added through the sandbox, so
  // the app's knowledge is out of date when the edit screen opens. That alone must not lead to the
  // menu.
  await screen.findByText('Dishes: 0');
  await sandbox.addDish('north-pier-101');
  const { id: lineItemId = '' } = (await sandbox.cart())?.lineItems[0] ?? {};
  const address = `/hudson-square/north-pier-101/edit/${lineItemId}` as const;
  await act(async () => router.push(address));
  // Waiting for the request makes the next check meaningful: without it, the menu could be absent
  // simply because the screen had not asked yet.
  await waitFor(() => expect(names()).toContain('CustomizationEditData'));
  expect(screen.queryByText('Menu')).toBeNull();

  await act(async () => router.dismissTo('/'));
  // Now the case is reversed. The app knows of one dish, and the removal below bypasses it, so the
  // API's answer has to win over the cached cart.
  await screen.findByText('Dishes: 1');
  await sandbox.ask('mutation ($input: RemoveFromCartInput!) { removeFromCart(input: $input) { __typename } }', {
    input: { lineItemId },
  });
  await act(async () => router.push(address));
  expect(await screen.findByText('Menu')).toBeTruthy();
});

it('keeps the address of a dish in the bag while the API cannot be reached', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  // Only the session gets an answer, so the screen's request for the dish fails. A failure says
  // nothing about whether the dish still exists, hence a retry and no redirect.
  fakeOrderApi({ getSession: sessionAnswer(false) });
  const routes = {
    '[restaurantSlug]/menu': () => <Text>Menu</Text>,
    '[restaurantSlug]/[productSlug]/edit/[lineItemId]': CustomizationEditScreen,
  };
  await renderRoutes(routes, '/pier/soup/edit/7');
  expect(await screen.findByRole('button', { name: 'Retry' })).toBeTruthy();
  expect(screen.queryByText('Menu')).toBeNull();
});

const Dish = () => (
  <DietaryPreferencesProvider>
    <CustomizationScreen />
  </DietaryPreferencesProvider>
);

/**
 * Opens a dish of the sandbox's restaurant with its real data. `failField` names a field that is
 * to fail within the answer, such as `product.calories`; without it, the rule names no field. The
 * answers are returned so that a case can replace one after the page has opened.
 */
async function openDish(slug: string, failField?: string) {
  const { answers, answer, rules } = openSandboxApi();
  rules.add({ operation: 'CustomizationData', failField });
  answers.getSession = sessionAnswer(false);
  answers.CustomizationData = answer(CustomizationDataDocument);
  await renderRoutes({ '[restaurantSlug]/[productSlug]': Dish }, `/hudson-square/${slug}`);
  return answers;
}

it.each([390, 1280])('warns of what is in a cookie, and tells no more than its calories, at %i px', async (width) => {
  setWindowSize(width);
  storage.set('DIETARY_PREFERENCES', '{"EGGS":true,"PEANUTS":true}');
  await openDish('sea-salt-chocolate-cookie-101');
  // A string must match the whole text, so a notice that also named peanuts would fail here,
  // though both preferences are set.
  expect(await screen.findByText('Contains Eggs')).toBeTruthy();
  expect(screen.getByRole('button', { name: /^Add to bag\s*343 cal/ })).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Show nutrition calculator' })).toBeNull();
});

it('leaves out the calories of a cookie that can’t be read', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await openDish('sea-salt-chocolate-cookie-101', 'product.calories');
  // The pattern ends right after the price, so any calories behind it would fail the case.
  expect(await screen.findByRole('button', { name: /^Add to bag\s*\$3\.75$/ })).toBeTruthy();
});

it('leads back to the dressings only until the dish is being added', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  setWindowSize(390);
  const answers = await openDish('hearthside-steak-plate-101');
  // The promise stays pending, which holds the page in the state of adding the dish for as long as
  // the case needs it.
  answers.AddLineItemToCart = () => new Promise(() => {});
  const press = async (name: string | RegExp) => {
    const button = await screen.findByRole('button', { name });
    await act(async () => fireEvent.click(button));
  };
  await press('Remove Smoked Pepper & Almond');
  await press(/^Continue/);
  const link = await screen.findByRole('link', { name: 'Add dressing' });
  expect(link.ariaDisabled).toBeNull();
  await press(/^Add to bag/);
  // This is the element found before the press, so the link has to be updated in place and not
  // replaced by another.
  await waitFor(() => expect(link.ariaDisabled).toBe('true'));
});

it('keeps the place in the list of ingredients when the phone is turned', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  // Finds the group's button by its `aria-current` state. It throws unless exactly one button is
  // current.
  const getGroup = () => screen.getByRole('button', { current: true }).textContent;
  setWindowSize(844);
  await openDish('north-pier-101');
  await act(async () => fireEvent.click(await screen.findByRole('link', { name: 'Add toppings' })));
  await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Scroll to "dressings"' })));
  expect(getGroup()).toBe('Dressings');
  // The narrow layout has tabs, as the next line confirms. Turning the phone back must then
  // restore the group from what the page remembered, since the guest does not choose it again.
  setWindowSize(390);
  expect(screen.getByRole('tab', { name: 'Review' })).toBeTruthy();
  setWindowSize(844);
  // Waits, as the group may be marked some time after the wide layout has appeared.
  await waitFor(() => expect(getGroup()).toBe('Dressings'));
});
