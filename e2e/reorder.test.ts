import type { Page } from 'playwright/test';

import { tellSandbox } from './sandbox.ts';
import { expect, test } from './test.ts';
import { beginSession } from './visitor.ts';

const addDish = 'mutation ($input: AddLineItemToCartInput!) { addLineItemToCart(input: $input) { __typename } }';
const unchanged = { quantity: 1, additions: [], removals: [], substitutions: [], mixedDressingDetails: [] };

/** Two dishes from Hudson Square, one of them with salmon. */
async function fillBag(page: Page): Promise<void> {
  const ask = await beginSession(page);
  for (const productId of ['north-pier-101', 'little-anchovy-101']) {
    await ask(addDish, { input: { ...unchanged, productId } });
  }
}

/** Where bags were to be moved to, from now on. */
function listen(page: Page): string[] {
  const restaurants: string[] = [];
  page.on('request', (request) => {
    const body = request.method() === 'POST' && request.postDataJSON();
    if (body?.operationName === 'reorderOrder') restaurants.push(body.variables.input.destinationRestaurantId);
  });
  return restaurants;
}

async function choose(page: Page, name: string): Promise<void> {
  await page.getByRole('textbox', { name: 'Search store, city, state, or zip' }).fill(name);
  const restaurants = page.getByText(/^OT Restaurants \(\d/);
  const card = page.getByRole('button', { name: `Location result for ${name}` });
  await expect(restaurants.or(card).first()).toBeVisible();
  if (await restaurants.isVisible()) await restaurants.click();
  await card.click();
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

test('a guest who would rather not is at the menu of the bag', async ({ page }) => {
  await fillBag(page);
  const leave = [() => page.getByRole('button', { name: 'Close' }).click(), () => page.goBack()];
  for (const step of leave) {
    await page.goto('/fort-greene/menu');
    await expect(page.getByRole('heading', { name: 'Confirm pickup location' })).toBeVisible();
    await step();
    await expect(page).toHaveURL('/hudson-square/menu');
  }
});

test('a lost network is told, and the next try goes to the place that was chosen', async ({ page }) => {
  await fillBag(page);
  await page.goto('/locations?orderChannel=pickup');
  const restaurants = listen(page);
  await tellSandbox({ rule: { operation: 'reorderOrder', fail: 'network' } });
  await choose(page, 'Gramercy');
  await expect(page.getByText("We're sorry, but there was an issue")).toBeVisible();
  await page.getByRole('button', { name: 'Return home' }).click();
  await expect(page).toHaveURL('/');

  await tellSandbox({ rule: { operation: 'reorderOrder' } });
  await page.goto('/locations?orderChannel=pickup');
  await choose(page, 'Gramercy');
  await expect(page).toHaveURL('/bag');
  expect(restaurants).toEqual(['102', '102']);
});
