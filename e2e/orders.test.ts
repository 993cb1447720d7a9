import type { Page } from 'playwright/test';

import { expect, test } from './test.ts';
import { openSession, signIn } from './visitor.ts';

/** Screens below the open one stay in the page: this finds the visible button. */
const getButton = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).filter({ visible: true }).first();

test('an earlier dish goes into the bag, even without ingredients that the restaurant lacks', async ({ page }) => {
  await signIn(page);
  await page.goto('/reorder?restaurantId=104');
  await getButton(page, 'Add Copper Kettle to bag').click();
  await expect(getButton(page, /^View bag/)).toBeVisible();

  await getButton(page, 'Add North Pier to bag').click();
  const question = page.getByRole('dialog', { name: 'Review conflicts modal' });
  await expect(question).toContainText(
    'Unfortunately, seared salmon is currently unavailable at the Fort Greene store.',
  );
  await question.getByRole('button', { name: 'Add to bag anyway' }).click();
  await expect(question).toHaveCount(0);
  await getButton(page, /^View bag/).click();
  await getButton(page, 'Continue to bag').click();
  const bag = page.getByLabel('Your bag');
  await expect(bag.getByText('North Pier').first()).toBeVisible();
  await expect(bag.getByText('Copper Kettle').first()).toBeVisible();
});

test('half a year of orders comes page by page', async ({ page }) => {
  await signIn(page);
  await page.goto('/account/orders');
  const cards = page.getByRole('button', { name: /^Open the \d+ order status screen/ });
  await expect(cards).toHaveCount(10);
  for (const count of [20, 25]) {
    await getButton(page, 'See more orders').click();
    await expect(cards).toHaveCount(count);
  }
  await expect(page.getByRole('button', { name: 'See more orders' })).toHaveCount(0);
  const labels = await cards.evaluateAll((all) => all.map((card) => card.getAttribute('aria-label')));
  expect(new Set(labels).size).toBe(25);
});

/** Gives the link to June's first favorite, which she has just shared. */
async function getLinkFromFriend(page: Page): Promise<string> {
  const { ask } = await openSession(page, 'regular');
  const { favoritedLineItems } = await ask('{ favoritedLineItems(input: { page: 0 }) { slug } }');
  return `/share/${favoritedLineItems[0].slug}`;
}

test("a friend's dish goes into a guest's own bag", async ({ page }) => {
  await page.goto(await getLinkFromFriend(page));
  await expect(page.getByRole('heading', { name: 'Green Monday', level: 1 })).toBeVisible();
  await expect(page.getByText('By June').first()).toBeVisible();
  await getButton(page, 'Add to bag').click();
  await getButton(page, /^Continue/).click();
  await getButton(page, 'Continue to bag').click();
  await expect(page.getByText('Green Monday').filter({ visible: true }).first()).toBeVisible();
});
