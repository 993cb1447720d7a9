import { tellSandbox } from './sandbox.ts';
import { expect, test } from './test.ts';
import { beginSession, findUnderFinger, holdBack, setFlags, signIn } from './visitor.ts';

test('the first screen shows what the brand wants to sell', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByRole('heading', { level: 1 })).toHaveText(/Sunshine/);
  await expect(page.getByRole('link', { name: 'Order now' })).toBeInViewport({ ratio: 1 });
  const dish = page.getByRole('img', { name: /^Seared salmon/ });
  await expect(dish).toHaveCSS('opacity', '1');
  await expect(dish).toBeInViewport({ ratio: 0.4 });
});

test('nothing lies on the way to the menu on a turned phone', async ({ page }) => {
  await page.setViewportSize({ width: 640, height: 360 });
  await setFlags(page, { 'DEZO-5355-order-group-ordering-enabled': true });
  const ask = await beginSession(page, 'regular');
  const dish = { productId: 'north-pier-101', quantity: 1, additions: [], removals: [], substitutions: [] };
  await ask('mutation ($input: AddLineItemToCartInput!) { addLineItemToCart(input: $input) { __typename } }', {
    input: { ...dish, mixedDressingDetails: [] },
  });
  await page.goto('/');
  await page.getByRole('button', { name: 'Close modal' }).click();
  const checkIfFree = (way: HTMLElement) => {
    const { x, y, width, height } = way.getBoundingClientRect();
    return [0.1, 0.5, 0.9].every((part) => way.contains(document.elementFromPoint(x + width * part, y + height / 2)));
  };
  const shortcuts = page.getByRole('navigation', { name: 'Rewards and bag' });
  await expect(shortcuts.getByText('1,240 points')).toBeVisible();
  await expect(shortcuts.getByRole('button')).toBeVisible();
  const ways = [
    page.getByRole('link', { name: /^(Order now|See the menu)$/ }),
    page.getByRole('button', { name: 'Start a group order' }),
  ];
  for (const way of ways) await expect.poll(() => way.evaluate(checkIfFree)).toBe(true);
});

test('late answers move neither the header nor the way to order', async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 1000 });
  await setFlags(page, { 'DEZO-2957-home-offers-modal-enabled': false });
  await signIn(page);
  for (const operation of ['LoyaltyPoints', 'ordersV2ForReorderRailV2']) {
    await tellSandbox({ rule: { operation, delayMs: 1500 } });
  }
  await page.goto('/');
  const menu = page.getByRole('button', { name: 'Header | Menu' });
  const order = page.getByRole('link', { name: 'Order now' });
  const measure = async () => [await menu.boundingBox(), await order.boundingBox()];
  const places = await measure();
  await expect(page.getByText('Rewards • 1,240 points')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Add North Pier to bag' })).toBeVisible();
  expect(await measure()).toEqual(places);
});

test('a press on the bag does not open the banner that comes there', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 844 });
  await page.clock.install({ time: new Date('2026-03-04T12:00:00-05:00') });
  await setFlags(page, { 'DEZO-2957-home-offers-modal-enabled': false });
  const ask = await signIn(page);
  const dish = { productId: 'north-pier-101', quantity: 1, additions: [], removals: [], substitutions: [] };
  await ask('mutation ($input: AddLineItemToCartInput!) { addLineItemToCart(input: $input) { __typename } }', {
    input: { ...dish, mixedDressingDetails: [] },
  });
  const letGo = await holdBack(page, 'LastOrderStatus');
  await page.goto('/');
  const { reached } = await findUnderFinger(page.getByRole('button', { name: /^View bag/ }), 'Rate order');
  letGo();
  expect(await reached).toBeNull();
});

test('it has food of its own while the content service is down', async ({ page }) => {
  await page.route('**/content/spaces/**', (route) => route.abort());
  await page.goto('/');
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('The Meadow Bowl');
  await expect(page.getByRole('img', { name: /^An Ostrel bowl/ })).toHaveCSS('opacity', '1');
});

test('a push message leads to what it is about, in the open app and when it opens the app', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByRole('link', { name: 'Order now' })).toBeVisible();
  await tellSandbox({ push: { title: 'Double points today', url: '/rewards', tapped: true } });
  await expect(page).toHaveURL('/rewards');

  await page.goto('about:blank');
  await tellSandbox({ push: { title: 'Say it with a bowl', url: '/gift', tapped: true } });
  await page.goto('/');
  await expect(page).toHaveURL('/gift');
});
