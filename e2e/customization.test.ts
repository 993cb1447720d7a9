import type { Page } from 'playwright/test';

import { ingredients } from '../sandbox/orders/testApi.ts';
import { tellSandbox } from './sandbox.ts';
import { expect, test } from './test.ts';
import { beginSession, listen, setFlags } from './visitor.ts';

const dish = '/hudson-square/copper-kettle-101';

const getButton = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
/** The button's name ends with the price. */
const getMainButton = (page: Page, name: string) => getButton(page, new RegExp(`^${name}.*\\$`));

test('a dish is built, goes into the bag once, and is changed there', async ({ page }) => {
  const sent = listen(page, 'AddLineItemToCart');
  await page.goto(dish);
  await expect(getMainButton(page, 'Continue')).toContainText('$15.45');
  await getButton(page, 'Add Avocado').click();
  await expect(getMainButton(page, 'Continue')).toContainText('$18.20');

  // A double press must end this stage only, and not the next one too.
  await getMainButton(page, 'Continue').dblclick();
  await expect(getMainButton(page, 'Add to bag')).toBeVisible();
  await page.getByRole('radio', { name: '2 portions' }).click();
  expect(sent).toEqual([]);

  const added = page.waitForResponse((response) => /"AddLineItemToCart"/.test(response.request().postData() ?? ''));
  await getMainButton(page, 'Add to bag').dblclick();
  await expect(page).toHaveURL(/\/bag/);
  expect(sent).toHaveLength(1);

  const { data } = await (await added).json();
  await page.goto(`${dish}/edit/${data.addLineItemToCart.cart.lineItems[0].id}`);
  await expect(getMainButton(page, 'Continue')).toContainText('$18.20');
  await getButton(page, 'Increase quantity of Avocado (current quantity: 1)').click();
  await getButton(page, 'Decrease quantity of Avocado (current quantity: 1)').click();
  await getMainButton(page, 'Continue').click();
  await expect(getMainButton(page, 'Update')).toContainText('$15.45');
  await page.getByRole('radio', { name: 'Select dressing mixed in' }).click();
  await getMainButton(page, 'Update').dblclick();
  await expect(page).toHaveURL(/\/bag/);
});

test('a held key or a double tap changes one portion', async ({ page }) => {
  await page.goto(dish);
  const avocado = getButton(page, 'Add Avocado');
  await avocado.focus();
  await page.keyboard.down('Enter');
  await expect(getButton(page, 'Increase quantity of Avocado (current quantity: 1)').last()).toBeFocused();
  await page.keyboard.down('Enter');
  await page.keyboard.up('Enter');
  await getButton(page, 'Decrease quantity of Avocado (current quantity: 1)').click();
  await page.keyboard.press('Escape');
  await expect(getMainButton(page, 'Continue')).toContainText('$15.45');

  const { width = 0, height = 0 } = (await avocado.boundingBox()) ?? {};
  // The guest presses where the stepper's plus button will appear.
  await avocado.dblclick({ position: { x: width * 0.85, y: height * 0.4 } });
  await expect(getMainButton(page, 'Continue')).toContainText('$18.20');
  await getButton(page, 'Decrease quantity of Avocado (current quantity: 1)').click();
  await expect(getMainButton(page, 'Continue')).toContainText('$15.45');

  const review = page.getByRole('tab', { name: 'Review' });
  if (await review.isVisible()) await review.click();
  await getButton(page, 'Remove Grilled Chicken').dblclick();
  await expect(getButton(page, 'Remove Grilled Chicken')).toHaveCount(0);
  await expect(getButton(page, 'Remove Goat Cheese')).toBeVisible();
});

test('a dish of the bag is changed as it is now, whatever was there before', async ({ page }) => {
  const ask = await beginSession(page);
  await ask('mutation ($input: AddLineItemToCartInput!) { addLineItemToCart(input: $input) { __typename } }', {
    input: {
      productId: 'copper-kettle-101',
      quantity: 1,
      additions: ingredients('avocado'),
      removals: [],
      substitutions: [],
      mixedDressingDetails: [],
    },
  });
  await page.goto('/bag');
  await getButton(page, 'Continue to bag').click();
  await getButton(page, 'Increase product quantity').dblclick();
  await getButton(page, /Copper Kettle/).click();

  await getButton(page, 'Increase quantity of Avocado (current quantity: 1)').click();
  await getButton(page, 'Decrease quantity of Avocado (current quantity: 1)').click();
  await getMainButton(page, 'Continue').click();
  await expect(getMainButton(page, 'Update')).toBeVisible();
  await page.goBack();
  await getMainButton(page, 'Continue').click();
  await getMainButton(page, 'Update').click();
  await expect(page).toHaveURL(/\/bag$/);
  const readDishes = async () =>
    (await ask('{ cart { lineItems { quantity addedIngredients { name } } } }')).cart.lineItems;
  expect(await readDishes()).toEqual([{ quantity: 3, addedIngredients: [] }]);

  await tellSandbox({ rule: { operation: 'CustomizationEditData', fail: 'network', times: 1 } });
  await getButton(page, /Copper Kettle/).click();
  await getButton(page, 'Retry').click();
  await getButton(page, 'Add Avocado').click();
  await getMainButton(page, 'Continue').click();

  // The guest reloads the page before the change has been sent.
  await tellSandbox({ rule: { operation: 'Cart', delayMs: 2000, times: 1 } });
  const hasBegun = page.waitForRequest((request) => /"Cart"/.test(request.postData() ?? ''));
  await getMainButton(page, 'Update').click();
  await hasBegun;
  await page.reload();
  await expect.poll(readDishes).toEqual([{ quantity: 3, addedIngredients: [{ name: 'Avocado' }] }]);
});

test('Back leads from the dressings to the ingredients, and from there to the menu', async ({ page }) => {
  const dressings = page.getByRole('heading', { name: 'Dressing details' });
  await page.goto(dish);
  // Below a link's page there is nothing of the app, and after a reload the router has forgotten what there was.
  for (const reload of [false, true]) {
    if (reload) await page.reload();
    await getMainButton(page, 'Continue').click();
    await expect(dressings).toBeVisible();
    await page.goBack();
    await expect(dressings).toBeHidden();
    await expect(page).toHaveURL(dish);
  }
  await getButton(page, 'Add Avocado').click();
  const stay = getButton(page, 'Stay on page');
  await page.goBack();
  await expect(stay).toBeVisible();
  await page.goBack();
  await expect(stay).toBeHidden();
  await getButton(page, 'Decrease quantity of Avocado (current quantity: 1)').click();
  await page.goBack();
  await expect(page).toHaveURL('/hudson-square/menu');
});

test('Back closes a question of a dish that a link has opened, and Forward does not bring it back', async ({
  page,
}) => {
  await page.goto('/hudson-square/your-bowl-101');
  const question = page.getByRole('dialog', { name: 'Encouraged changes for premiums' });
  await getMainButton(page, 'Continue').click();
  await expect(question).toBeVisible();
  await page.goBack();
  await expect(question).toBeHidden();
  await page.goForward();
  await expect(question).toBeHidden();
  await getMainButton(page, 'Continue').click();
  await expect(question).toBeVisible();
});

test('after a link, Back leads from a dish to one menu, and from there to the page before', async ({ page }) => {
  await page.goto('/rewards');
  await page.goto(dish);
  await getMainButton(page, 'Continue').click();
  await page.goBack();
  await getButton(page, 'Add Avocado').click();
  await page.goBack();
  await getButton(page, /^Leave/).click();
  await expect(page).toHaveURL('/hudson-square/menu');
  await page.goBack();
  await expect(page).toHaveURL('/rewards');
});

test('a keyboard gets past the ingredients, and to the heading of each page', async ({ page }) => {
  await page.goto(dish);
  await getMainButton(page, 'Continue').waitFor();
  await expect(page.getByRole('heading', { name: 'Copper Kettle' })).toBeFocused();
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(getMainButton(page, 'Continue')).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(page.getByRole('heading', { name: 'Dressing details' })).toBeFocused();
  await getButton(page, 'Go back').last().press('Enter');
  await expect(page.getByRole('heading', { name: 'Copper Kettle' })).toBeFocused();
});

test('a dish that fails to load or to go into the bag is not lost', async ({ page }) => {
  await tellSandbox({ rule: { operation: 'CustomizationData', fail: 'server', times: 1 } });
  await page.goto(dish);
  await getButton(page, 'Retry').click();
  await getButton(page, 'Add Avocado').click();
  await getMainButton(page, 'Continue').click();

  const member = { __typename: 'ProductOutOfStock', message: 'It has run out.', status: 'OUT_OF_STOCK' };
  await tellSandbox({ rule: { operation: 'AddLineItemToCart', member, times: 1 } });
  await page.getByRole('radio', { name: '2 portions' }).click();
  await getMainButton(page, 'Add to bag').dblclick();
  await expect(page.getByText('It has run out.')).toBeVisible();
  await expect(getMainButton(page, 'Add to bag')).toContainText('$18.20');
  await expect(page.getByRole('radio', { name: '2 portions' })).toBeChecked();
});

test('a guest who has changed a dish is asked before it is dropped', async ({ page }) => {
  const menu = '/hudson-square/menu?category=warm-bowls';
  await page.goto(menu);
  await page.getByRole('link', { name: 'Navigate to "Copper Kettle" customization screen' }).click();
  await getButton(page, 'Add Avocado').click();
  await getButton(page, 'Go back').last().click();
  await getButton(page, 'Stay on page').click();
  await expect(getMainButton(page, 'Continue')).toContainText('$18.20');
  await getButton(page, 'Go back').last().click();
  await getButton(page, 'Leave').click();
  await expect(page).toHaveURL(menu);
});

test.describe('with motion', () => {
  test.skip(({ contextOptions }) => contextOptions.reducedMotion === 'reduce', 'Nothing fades.');

  test('a menu of portions takes no press while it fades', async ({ page }) => {
    await setFlags(page, { 'DEZO-5026-customization-upsell-pricing-enabled': true });
    await page.goto('/hudson-square/your-bowl-101');
    await getButton(page, 'Add Seared Salmon').click();
    await expect(getMainButton(page, 'Continue')).toContainText('$18.45');
    const menu = page.getByRole('menu');
    const bin = menu.locator('..').getByRole('button', { name: 'Remove Seared Salmon' });
    await bin.click({ trial: true });
    const { x = 0, y = 0, width = 0, height = 0 } = (await bin.boundingBox()) ?? {};
    // On a busy machine, the second press may come late. So the menu fades slowly.
    const motion = await page.context().newCDPSession(page);
    await motion.send('Animation.enable');
    await motion.send('Animation.setPlaybackRate', { playbackRate: 0.1 });
    for (const pause of [60, 0]) {
      await page.mouse.click(x + width / 2, y + height / 2);
      await page.waitForTimeout(pause);
    }
    await expect(menu).toHaveCount(0);
    await expect(getMainButton(page, 'Continue')).toContainText('$11.95');
  });
});
