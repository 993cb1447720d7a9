import type { Page } from 'playwright/test';

import { tellSandbox } from './sandbox.ts';
import { expect, test } from './test.ts';
import { listen, signIn } from './visitor.ts';

const getField = (page: Page) => page.getByRole('textbox', { name: 'Search store, city, state, or zip' });
const getCard = (page: Page, name: string) => page.getByRole('button', { name: `Location result for ${name}` });

/** Waits until the page has no work left. */
const rest = (page: Page) => page.evaluate(() => new Promise((resolve) => requestIdleCallback(resolve)));

async function expectMenu(page: Page, address: string | RegExp): Promise<void> {
  await expect(page).toHaveURL(address);
  await expect(page.getByRole('main')).toContainText('Protein');
}

test('a guest types a city, and only the last text is searched', async ({ page }) => {
  const searches = listen(page, 'LocationsSearchByRestaurantName');
  await page.clock.install();
  await page.goto('/locations?orderChannel=pickup');
  await getField(page).pressSequentially('Bo');
  // The app doesn't search for two letters, however long the guest waits.
  await page.clock.fastForward(5000);
  await getField(page).pressSequentially('ston');
  await page.getByRole('button', { name: /Boston, MA, USA/ }).click();
  expect(searches).toEqual([{ query: 'Boston' }]);

  await getCard(page, 'Back Bay').click();
  await expectMenu(page, '/back-bay/menu');
});

test('with forced colors, a guest sees what is chosen, and the icons', async ({ page }) => {
  await page.emulateMedia({ forcedColors: 'active', colorScheme: 'dark' });
  await page.goto('/locations?orderChannel=pickup');
  const getGround = (name: string) =>
    page.getByRole('radio', { name }).evaluate((chip) => getComputedStyle(chip).backgroundColor);
  expect(await getGround('Pickup')).not.toBe(await getGround('Delivery'));
  await expect(page.getByRole('button', { name: 'Zoom in' }).locator('path')).toHaveCSS('stroke', 'rgb(255, 255, 255)');
  await page.goto('/hudson-square/your-bowl-101');
  const mark = page.getByRole('button', { name: 'Remove Spring Mix' }).locator('+ * path');
  await expect(mark).toHaveCSS('stroke', 'rgb(255, 255, 255)');
  await page.setViewportSize({ width: 1280, height: 800 });
  await page.goto('/hudson-square/menu?category=sides');
  await page.getByRole('button', { name: 'Add 1 Blistered Broccoli to your bag' }).click();
  const bag = page.getByRole('button', { name: 'Header | Bag' });
  await expect(bag).toContainText('1');
  await expect(bag.locator('path').last()).toHaveCSS('fill', 'rgb(255, 255, 255)');
  await page.setViewportSize({ width: 390, height: 844 });
  await page.goto('/');
  // The badge's letters stand on this color.
  const badge = page.getByRole('link', { name: 'Loyalty home page' }).locator('path').first();
  await expect(badge).toHaveCSS('fill', 'rgb(252, 237, 116)');
  // The scan for accessibility reads the app's own colors, also where the browser draws others.
  await page.emulateMedia({ forcedColors: null, colorScheme: null });
});

test('in a page that is enlarged, no chip lies under the close button', async ({ page }) => {
  // This is left of a phone's width at 160 %.
  await page.setViewportSize({ width: 244, height: 528 });
  await page.goto('/locations?orderChannel=pickup');
  const outpost = await page.getByRole('radio', { name: 'Outpost' }).boundingBox();
  const close = await page.getByRole('button', { name: 'Close' }).boundingBox();
  expect((outpost?.x ?? 0) + (outpost?.width ?? 0)).toBeLessThan(close?.x ?? 0);
});

test('results of a text that was cleared never appear', async ({ page }) => {
  await tellSandbox({ rule: { operation: 'LocationsSearchByRestaurantName', delayMs: 1500 } });
  await page.goto('/locations?orderChannel=pickup');
  const answer = page.waitForResponse((response) =>
    Boolean(response.request().postData()?.includes('LocationsSearchByRestaurantName')),
  );
  await getField(page).fill('Seaport');
  await page.waitForRequest((request) => Boolean(request.postData()?.includes('LocationsSearchByRestaurantName')));
  await page.getByRole('button', { name: 'Clear' }).click();
  await (await answer).finished();
  await rest(page);
  await expect(getCard(page, 'Seaport')).toHaveCount(0);
});

test('a guest can search while the map is still loading', async ({ page }) => {
  await page.route('**/maplibre-gl.css', () => {});
  const request = page.waitForRequest('**/maplibre-gl.css');
  await page.goto('/locations?orderChannel=pickup');
  await request;
  await rest(page);
  await expect(getField(page)).toBeVisible();
});

test('a restaurant that warns opens once the guest has confirmed', async ({ page }) => {
  await page.goto('/locations?orderChannel=pickup');
  await getField(page).fill('Logan');
  await page.getByRole('tab', { name: 'OT Restaurants (1)' }).click();
  await getCard(page, 'Logan Square').click();
  const warning = page.getByRole('dialog', { name: 'Pickup is around the corner' });
  await expect(warning).toContainText('please come to the door on Kedzie Avenue');
  await warning.getByRole('button', { name: 'Change location' }).click();
  await expect(warning).toHaveCount(0);

  await getCard(page, 'Logan Square').click();
  await warning.getByRole('button', { name: 'Yes, I am' }).click();
  await expectMenu(page, '/logan-square/menu');
});

test('a customer orders to a new address, also when it can’t be saved at once', async ({ page }) => {
  await signIn(page);
  await page.goto('/locations?orderChannel=pickup');
  await page.getByRole('radio', { name: /^Delivery/ }).click();
  await expect(getCard(page, 'Delivery')).toBeVisible();
  const sent = listen(page, 'addDeliveryAddress');
  await getField(page).fill('112 Tinker');
  await page.getByRole('button', { name: /112 Tinker St/ }).click();
  await getCard(page, 'Delivery').click();

  const form = page.getByRole('dialog', { name: 'Complete address form' });
  await expect(form.getByRole('heading', { name: 'Complete your delivery details' })).toBeVisible();
  await tellSandbox({
    rule: { operation: 'addDeliveryAddress', member: { __typename: 'InvalidAddress', message: 'No.' }, times: 1 },
  });
  await form.getByLabel('Custom Name').fill('Loft');
  const save = form.getByRole('button', { name: 'Submit address form' });
  await save.click();
  await expect(form).toContainText('Failed to add your delivery address. Please try again in a few moments.');
  expect(sent).toMatchObject([{ input: { deliveryPreference: 'LEAVE_AT_DOOR' } }]);

  await save.click();
  await expectMenu(page, /\/delivery\/\d+\/menu/);
  await expect(page.getByText(/^Failed to add your delivery address/)).toHaveCount(0);
});

test.describe('on a phone', () => {
  test.skip(({ viewport }) => (viewport?.width ?? 0) > 700, 'Wider screens show the list beside the map.');

  test('the results are a list or on the map', async ({ page }) => {
    await page.goto('/locations?orderChannel=pickup');
    await getField(page).fill('Boston');
    await page.getByRole('button', { name: /Boston, MA, USA/ }).click();
    await expect(getCard(page, '')).toHaveCount(3);

    await page.getByRole('button', { name: 'View map' }).click();
    await expect(getCard(page, '')).toHaveCount(1);
    const ofMap = page.getByRole('button', { name: 'Search area' });
    await expect(ofMap).toBeVisible();

    await page.getByRole('button', { name: 'Show all locations' }).click();
    await expect(getCard(page, '')).toHaveCount(3);
    await expect(ofMap).toHaveCount(0);
  });
});

test('a turned phone shows the button that leads on from each dialog with a restaurant', async ({ page }) => {
  await page.setViewportSize({ width: 844, height: 390 });
  const ask = await signIn(page);
  await page.goto('/locations');
  await page.getByRole('button', { name: 'Open location details for Hudson Square' }).click();
  await expect(page.getByRole('button', { name: 'Order now' })).toBeInViewport({ ratio: 1 });

  // A menu of another restaurant asks whether the dish moves there.
  const input = { productId: 'north-pier-101', quantity: 1, additions: [], removals: [], substitutions: [] };
  await ask('mutation ($input: AddLineItemToCartInput!) { addLineItemToCart(input: $input) { __typename } }', {
    input: { ...input, mixedDressingDetails: [] },
  });
  await page.goto('/fort-greene/menu');
  await expect(page.getByRole('button', { name: 'Continue to bag' })).toBeInViewport({ ratio: 1 });
});
