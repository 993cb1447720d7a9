import type { Browser, Page } from 'playwright/test';

import { expect, test } from './test.ts';
import { setFlags, signIn } from './visitor.ts';

const getButton = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();

async function begin(page: Page, customer: string): Promise<void> {
  await setFlags(page, { 'DEZO-5355-order-group-ordering-enabled': true });
  await signIn(page, customer);
}

/** Opens the app on another person's phone or computer. */
async function openGuestPage(browser: Browser, page: Page): Promise<Page> {
  const context = await browser.newContext({ viewport: page.viewportSize(), baseURL: new URL(page.url()).origin });
  return context.newPage();
}

test('a host invites, and a guest puts a dish into the same bag', async ({ browser, page }) => {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await begin(page, 'regular');
  await page.goto('/group-ordering/create');
  await page.getByLabel('Group order name').fill('Friday lunch');
  await expect(getButton(page, 'Send invites')).toBeDisabled();
  await getButton(page, 'Choose location').click();
  await getButton(page, 'Location result for Hudson Square').click();
  await expect(page.getByText('Pickup location')).toBeVisible();
  await getButton(page, 'Send invites').click();
  await getButton(page, 'Copy link').click();
  await expect(page.getByText('Group order link copied')).toBeVisible();
  const link = new URL(await page.evaluate(() => navigator.clipboard.readText()));

  const guestPage = await openGuestPage(browser, page);
  await begin(guestPage, 'premium');
  await guestPage.goto(link.pathname);
  await expect(guestPage.getByText("June Okafor's Friday lunch")).toBeVisible();
  await getButton(guestPage, 'Join group order').click();
  await expect(guestPage).toHaveURL('/hudson-square/menu');
  await guestPage.goto('/hudson-square/menu?category=sides');
  await getButton(guestPage, 'Add 1 Hummus & Flatbread to your bag').click();
  await expect(getButton(guestPage, /^View bag|Bag$/)).toContainText('1');
  await guestPage.context().close();

  await getButton(page, 'Done').click();
  await getButton(page, 'Continue to bag').click();
  await expect(page.getByText('Hummus & Flatbread').last()).toBeVisible();
});
