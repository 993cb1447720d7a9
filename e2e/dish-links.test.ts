import { expect, test } from './test.ts';
import { chooseRestaurant, signIn } from './visitor.ts';

test('a guest who follows a link to a dish chooses a restaurant and has it there', async ({ page }) => {
  await page.goto('/order-product/north-pier');
  await expect(page.getByRole('heading', { name: 'Salads' })).toBeVisible();
  await page.getByRole('button', { name: 'Order now' }).click();
  await chooseRestaurant(page, 'Gramercy');
  await expect(page).toHaveURL('/gramercy/north-pier-102');
  await expect(page.getByText('North Pier').last()).toBeVisible();

  // With a bag, the app would stay at the bag's restaurant. Without one, the next link proposes its own.
  await page.goto('/hudson-square/menu?category=sides');
  await page.getByRole('button', { name: 'Add 1 Blistered Broccoli to your bag' }).click();
  await expect(page.getByText('1x Blistered Broccoli added to your bag!')).toBeVisible();
  await page.goto('/order-product/shoreline-shrimp');
  await page.getByRole('button', { name: 'Order now' }).last().click();
  await expect(page.getByRole('heading', { name: 'Confirm pickup location' })).toBeVisible();
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page).toHaveURL('/hudson-square/menu');
  await expect(page.getByText("We're sorry, this item is no longer available.").last()).toBeVisible();
});

test('what a link has opened closes to the page that usually leads there', async ({ page }) => {
  await signIn(page);
  await page.goto('/hudson-square/north-pier-101');
  await page.getByRole('button', { name: /^Continue.*\$/ }).click();
  await page.getByRole('button', { name: /^Add to bag.*\$/ }).click();
  await page.getByRole('button', { name: 'Continue to bag' }).click();
  await page.getByRole('button', { name: 'Close Bag' }).click();
  await expect(page).toHaveURL('/hudson-square/menu');

  await page.goto('/payments');
  await page.getByRole('button', { name: 'Close' }).last().click();
  await expect(page).toHaveURL('/scan-at-checkout');
});
