import type { Page } from 'playwright/test';

import { expect, test } from './test.ts';
import { findUnderFinger, listen, setFlags, signIn } from './visitor.ts';

const inBag = (placement: string) => ({ 'dezo-5394-order-upsell-placement-experiment': placement });

const bag = { name: /^View bag|Bag$/ };

async function fillBag(page: Page): Promise<void> {
  await page.goto('/hudson-square/menu?category=sides');
  await page.getByRole('button', { name: 'Add 1 Blistered Broccoli to your bag' }).click();
  await expect(page.getByRole('button', bag)).toContainText('1');
}

test('a new bag offers extras once, and takes one at a time', async ({ page }) => {
  const added = listen(page, 'AddUpsellToBag');
  await fillBag(page);
  await page.getByRole('button', bag).click();

  const heading = page.getByRole('heading', { name: 'Anything else?' });
  await expect(heading).toBeVisible();
  // The menu below has a button of the same name.
  const potatoes = page
    .getByTestId('upsell-product.container')
    .getByRole('button', { name: 'Add 1 Tahini Sweet Potatoes to your bag' });
  await potatoes.dblclick();
  await expect(potatoes).toHaveCount(0);
  expect(added).toMatchObject([{ input: { quantity: 1 } }]);

  await page.getByRole('button', { name: 'Continue to bag' }).click();
  await expect(page.getByRole('button', { name: /^Tahini Sweet Potatoes/ })).toBeVisible();
  await page.getByRole('button', { name: 'Close Bag' }).click();
  await page.getByRole('button', bag).click();
  await expect(page.getByRole('button', { name: 'Continue to checkout' })).toBeVisible();
  await expect(heading).toHaveCount(0);
});

test('the floating button hides no extra from a guest who goes through them with the tab key', async ({ page }) => {
  await fillBag(page);
  await page.getByRole('button', bag).click();
  const extras = page.getByTestId('upsell-product.container').getByRole('button');
  await extras.first().focus();
  for (const extra of await extras.all()) {
    await expect(extra).toBeFocused();
    const isOnView = () =>
      extra.evaluate((button) => {
        const { x, y, width, height } = button.getBoundingClientRect();
        return button.contains(document.elementFromPoint(x + width / 2, y + height / 2));
      });
    await expect.poll(isOnView).toBe(true);
    await page.keyboard.press('Tab');
  }
});

test('the bag itself offers extras, in the number that the guest chooses', async ({ page }) => {
  await setFlags(page, inBag('bag-rail-above'));
  const added = listen(page, 'AddUpsellToBag');
  await fillBag(page);
  await page.getByRole('button', bag).click();

  const soup = page.getByRole('button', { name: 'Add Slow Tomato Soup to bag' });
  // The dish can be added with the keyboard alone.
  await page.getByRole('button', { name: 'Add Tahini Sweet Potatoes to bag' }).press('Enter');
  await expect(soup).toBeDisabled();
  await page.keyboard.press('Enter');
  await expect(page.getByRole('button', { name: /^Tahini Sweet Potatoes, .*\$5\.95\/ea/ })).toBeVisible();
  await expect(soup).toBeEnabled();
  expect(added).toMatchObject([{ input: { quantity: 2 } }]);
});

for (const [place, flags, address, ...way] of [
  ['before a new bag', {}, '/bag'],
  ['in the bag', inBag('bag-rail-above'), '/bag'],
  ['before the checkout', inBag('bag-to-checkout-modal'), '/bag', 'Continue to checkout'],
  ['after a dish', { 'DEZO-4432-upsell-modal-order': true }, '/hudson-square/north-pier-101', 'Continue', 'Add to bag'],
] as const) {
  test(`the next press after an addition adds no other extra: ${place}`, async ({ page }) => {
    await setFlags(page, flags);
    const ask = await signIn(page, 'new');
    const dish = { productId: 'north-pier-101', quantity: 1, additions: [], removals: [], substitutions: [] };
    await ask('mutation ($input: AddLineItemToCartInput!) { addLineItemToCart(input: $input) { __typename } }', {
      input: { ...dish, mixedDressingDetails: [] },
    });
    await page.goto(address);
    for (const name of way) await page.getByRole('button', { name }).last().click();

    const add = page.getByRole('button', { name: /^Add .*to (your )?bag$/ }).first();
    await add.scrollIntoViewIfNeeded();
    const { reached } = await findUnderFinger(add);
    await add.press('Enter');
    expect(await reached).toBeNull();
    await expect(page.locator('button:focus, [role=button]:focus')).toHaveCount(0);
  });
}
