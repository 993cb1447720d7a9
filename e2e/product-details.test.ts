import { expect, test } from './test.ts';
import { chooseRestaurant, setFlags } from './visitor.ts';

test('a guest reads about a dish, chooses a store and adds it', async ({ page }) => {
  await setFlags(page, { 'DEZO-4497-order-product-details-page-enabled': true });
  const getButton = (name: string) => page.getByRole('button', { name, exact: true });
  await page.goto('/product-details/blistered-broccoli');
  await getButton('Select location to order').click();
  await chooseRestaurant(page, 'Hudson Square');
  await getButton('Add to bag').click();
  await expect(page.getByText('1x Blistered Broccoli added to your bag!')).toBeVisible();
  await expect(page).toHaveURL('/product-details/blistered-broccoli');
});
