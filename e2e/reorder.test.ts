import type { Page } from 'playwright/test';

import { tellSandbox } from './sandbox.ts';
import { expect, test } from './test.ts';
import { beginSession, chooseRestaurant, listen } from './visitor.ts';

const addDish = 'mutation ($input: AddLineItemToCartInput!) { addLineItemToCart(input: $input) { __typename } }';
const unchanged = { quantity: 1, additions: [], removals: [], substitutions: [], mixedDressingDetails: [] };

/** Puts two dishes from Hudson Square into the bag, one of them with salmon. */
async function fillBag(page: Page): Promise<void> {
  const ask = await beginSession(page);
  for (const productId of ['north-pier-101', 'little-anchovy-101']) {
    await ask(addDish, { input: { ...unchanged, productId } });
  }
}

test('a full bag comes along to another menu, without what has run out there', async ({ page }) => {
  await fillBag(page);
  await page.goto('/fort-greene/menu');
  await expect(page.getByRole('heading', { name: 'Confirm pickup location' })).toBeVisible();
  await page.getByRole('button', { name: 'Continue to bag' }).click();
  await expect(page.getByText('Seared salmon unavailable')).toBeVisible();
  await page.getByRole('button', { name: /^Continue/ }).click();
  await expect(page).toHaveURL('/bag');
  await page.goto('/fort-greene/menu');
  await expect(page.getByText('Fort Greene').first()).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Confirm pickup location' })).toHaveCount(0);
});

test('a guest who declines is at the menu of the bag', async ({ page }) => {
  await fillBag(page);
  const leave = [() => page.getByRole('button', { name: 'Close' }).click(), () => page.goBack()];
  for (const step of leave) {
    await page.goto('/fort-greene/menu');
    await expect(page.getByRole('heading', { name: 'Confirm pickup location' })).toBeVisible();
    await step();
    await expect(page).toHaveURL('/hudson-square/menu');
  }
});

test('a question that is loaded anew is asked again', async ({ page }) => {
  await fillBag(page);
  await page.goto('/fort-greene/menu');
  await page.getByRole('button', { name: 'Continue to bag' }).click();
  await expect(page.getByText('Seared salmon unavailable')).toBeVisible();
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Confirm pickup location' })).toBeVisible();
  await expect(page.getByText('Fort Greene').last()).toBeVisible();
});

test('on a turned phone, the question scrolls to its buttons', async ({ page }) => {
  await page.setViewportSize({ width: 844, height: 390 });
  await fillBag(page);
  await page.goto('/fort-greene/menu');
  await page.getByRole('heading', { name: 'Confirm pickup location' }).hover();
  await page.mouse.wheel(0, 400);
  await expect(page.getByRole('button', { name: 'Continue to bag' })).toBeInViewport({ ratio: 1 });
});

test('a bag that moves long after its guest has given up is shown, and no menu asks to move it back', async ({
  page,
}) => {
  await page.clock.install();
  await fillBag(page);
  await page.goto('/gramercy/menu');
  await tellSandbox({ rule: { operation: 'reorderOrder', delayMs: 3000 } });
  await page.getByRole('button', { name: 'Continue to bag' }).click();
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(page).toHaveURL('/hudson-square/menu');
  // The app waits no longer for the answer.
  await page.clock.fastForward(9000);
  await expect(async () => {
    await page.clock.fastForward(5000);
    await expect(page).toHaveURL('/bag', { timeout: 500 });
  }).toPass();
  await page.getByRole('button', { name: 'Close Bag' }).click();
  await expect(page).toHaveURL('/gramercy/menu');
});

test('a lost network is told, and the next try goes to the place that was chosen', async ({ page }) => {
  await fillBag(page);
  await page.goto('/locations?orderChannel=pickup');
  const moves = listen(page, 'reorderOrder');
  await tellSandbox({ rule: { operation: 'reorderOrder', fail: 'network' } });
  await chooseRestaurant(page, 'Gramercy');
  await expect(page.getByText('We have not heard back about your bag')).toBeVisible();
  await page.getByRole('button', { name: 'Return home' }).click();
  await expect(page).toHaveURL('/');

  await tellSandbox({ rule: { operation: 'reorderOrder' } });
  await page.goto('/locations?orderChannel=pickup');
  await chooseRestaurant(page, 'Gramercy');
  await expect(page).toHaveURL('/bag');
  const toGramercy = { input: { destinationRestaurantId: '102' } };
  expect(moves).toMatchObject([toGramercy, toGramercy]);
});
