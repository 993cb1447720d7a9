import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { openSandboxApi } from '@/domain/cart/testing/openSandboxApi';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { NoticeBannersOverlay } from '@/ui/notice-banners/NoticeBannersOverlay';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { MenuContentProductCard, type MenuContentProductCardProps } from '../content/MenuContentCategories';
import { dish } from '../testing/dish';

const usual: MenuContentProductCardProps = {
  product: dish,
  restaurantSlug: 'hudson-square',
  generateHref: (productSlug) => `/hudson-square/${productSlug}`,
  imageFetchingPriority: 'normal',
  shouldShowNutritionData: true,
};
let shown: MenuContentProductCardProps;

const Menu = () => (
  <>
    <MenuContentProductCard {...shown} />
    <NoticeBannersOverlay />
  </>
);

const TwoDishes = () =>
  ['Small Soup', 'Flatbread'].map((name) => (
    <MenuContentProductCard key={name} {...usual} product={{ ...dish, id: name, name }} />
  ));

const drawnCards: string[] = [];

/** These dishes note when a card reads their name, as each render does. React's profiler would miss some renders. */
const watchedDishes = ['blistered-broccoli-101', 'rosemary-focaccia-101'].map((id) => ({
  ...dish,
  id,
  get name() {
    drawnCards.push(id);
    return id;
  },
}));

const WatchedDishes = () => (
  <>
    {watchedDishes.map((product) => (
      <MenuContentProductCard key={product.id} {...usual} product={product} />
    ))}
    <NoticeBannersOverlay />
  </>
);

async function open(product: Partial<typeof dish>, props: Partial<MenuContentProductCardProps> = {}) {
  shown = { ...usual, product: { ...dish, ...product }, ...props };
  await renderRoutes({ index: Menu, '[restaurantSlug]/[productSlug]': () => null }, '/');
  readTrackedEvents();
}

beforeEach(() => {
  jest.spyOn(console, 'info').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

it('adds a dish once, however often it is pressed meanwhile, and again after a refusal', async () => {
  const { names, rules } = openSandboxApi();
  await open({ id: 'blistered-broccoli-101' });
  const card = screen.getByRole('button', { name: 'Add 1 Small Soup to your bag' });
  const countRequests = () => names().filter((name) => name === 'AddLineItemToCart').length;
  const success = '1x Small Soup added to your bag!';

  // Both clicks come before React has drawn the card as busy.
  act(() => {
    card.click();
    card.click();
  });
  expect(await screen.findByText(success)).toBeTruthy();
  expect(countRequests()).toBe(1);

  const member = { __typename: 'LocationClosed', message: 'Back soon.' };
  rules.add({ operation: 'AddLineItemToCart', member, times: 1 });
  fireEvent.click(card);
  expect(await screen.findByText('Back soon.')).toBeTruthy();
  expect(screen.queryByText(success)).toBeNull();
  fireEvent.click(card);
  expect(await screen.findByText(success)).toBeTruthy();
  expect(countRequests()).toBe(3);
  expect(readTrackedEvents().map(([name]) => name)).toEqual([
    'menu.one_click_add_to_bag_submit',
    'add_to_bag.failed',
    'menu.one_click_add_to_bag_fail',
    'menu.one_click_add_to_bag_submit',
  ]);
});

it('draws only its own card again when it is added, neither for the bag nor for the banner', async () => {
  openSandboxApi();
  await renderRoutes({ index: WatchedDishes }, '/');
  drawnCards.length = 0;
  fireEvent.click(screen.getByRole('button', { name: 'Add 1 blistered-broccoli-101 to your bag' }));
  expect(await screen.findByText(/added to your bag!/)).toBeTruthy();
  expect(new Set(drawnCards)).toEqual(new Set(['blistered-broccoli-101']));
});

it('adds one dish after the other, so that no older bag comes last', async () => {
  const answers: ((answer: object) => void)[] = [];
  fakeOrderApi({
    Cart: { data: { cart: null } },
    AddLineItemToCart: () => new Promise((resolve) => answers.push(resolve)),
  });
  await renderRoutes({ index: TwoDishes }, '/');
  const cards = screen.getAllByRole('button', { name: /^Add 1/ });
  for (const card of cards) await act(async () => fireEvent.click(card));
  await waitFor(() => expect(answers).toHaveLength(1));
  expect([answers.length, cards.map(({ ariaBusy }) => ariaBusy)]).toEqual([1, ['true', 'true']]);

  const refusal = { errors: [{ message: 'Out of order' }] };
  await act(async () => answers[0]?.(refusal));
  await waitFor(() => expect(answers).toHaveLength(2));
  expect(cards.map(({ ariaBusy }) => ariaBusy)).toEqual(['false', 'true']);
  await act(async () => answers[1]?.(refusal));
});

it('leads to where a dish with choices is put together', async () => {
  fakeOrderApi({});
  await open({ isModifiable: true });
  const card = screen.getByRole('link', { name: 'Navigate to "Small Soup" customization screen' });
  await act(async () => fireEvent.click(card));
  expect(window.location.pathname).toBe('/hudson-square/soup-7');
  expect(readTrackedEvents()).toMatchObject([
    ['pdp.view', { entryPoint: 'menu', selectedProduct: { location: 'hudson-square', cost: 4.95 } }],
  ]);
});

it.each([true, false])('takes no presses once the dish has run out (with choices: %s)', async (isModifiable) => {
  const api = fakeOrderApi({});
  await open({ isModifiable, outOfStock: true });
  await act(async () => fireEvent.click(screen.getByText('Currently unavailable')));
  expect([screen.queryByRole('button'), screen.queryByRole('link'), api.names()]).toEqual([null, null, []]);
});

it.each<[what: string, Partial<MenuContentProductCardProps>, texts: string[]]>([
  ['what is known', {}, ['4g Protein', '210 Cal', '$4.95']],
  [
    "the brand's own count",
    { caloriesOverride: { caloriesOverride: 0, caloriesOverrideText: 'Without bread' } },
    ['4g Protein', '0 Cal', 'Without bread', '$4.95'],
  ],
  ['the calories alone', { shouldShowNutritionData: false }, ['$4.95', '210 cals']],
  ['what the customer avoids', { dietaryNotice: 'Contains Milk' }, ['4g Protein', '210 Cal', '$4.95', 'Contains Milk']],
])('tells %s', async (_, props, texts) => {
  fakeOrderApi({});
  await open({}, props);
  const card = screen.getByRole('button', { description: /Small Soup/ });
  expect(card.textContent).toBe(['Small Soup', 'Tomatoes, slowly.', ...texts].join(''));
});
