import type { Page } from 'playwright/test';

import { tellSandbox } from './sandbox.ts';
import { expect, test } from './test.ts';
import { chooseRestaurant, listen } from './visitor.ts';

const getAddButton = (page: Page, dish: string) => page.getByRole('button', { name: `Add 1 ${dish} to your bag` });
const getDishLink = (page: Page, dish: string) =>
  page.getByRole('link', { name: `Navigate to "${dish}" customization screen` });

test('a dish without choices goes into the bag once, and again after a refusal', async ({ page }) => {
  const sent = listen(page, 'AddLineItemToCart');
  await page.goto('/hudson-square/menu?category=sides');
  const broccoli = getAddButton(page, 'Blistered Broccoli');
  const success = page.getByText('1x Blistered Broccoli added to your bag!');
  const bag = page.getByRole('button', { name: /^View bag|Bag$/ });
  await broccoli.dblclick();
  await expect(success).toBeVisible();
  await expect(bag).toContainText('1');
  expect(sent).toHaveLength(1);
  await expect(success).toHaveCount(0);

  const member = { __typename: 'LocationClosed', message: 'Back soon.' };
  await tellSandbox({ rule: { operation: 'AddLineItemToCart', member, times: 1 } });
  await broccoli.click();
  const refusal = page.getByText('Back soon.');
  await expect(refusal).toBeVisible();
  await expect(success).toHaveCount(0);
  await expect(refusal).toHaveCount(0);
  await broccoli.press('Enter');
  await expect(success).toBeVisible();
  await expect(bag).toContainText('2');
});

test('where the browser darkens pages by itself, the number on the bag stands out', async ({ page }) => {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setAutoDarkModeOverride', { enabled: true });
  await page.emulateMedia({ colorScheme: 'dark' });
  await page.goto('/hudson-square/menu?category=sides');
  await getAddButton(page, 'Blistered Broccoli').click();
  const number = page.getByRole('button', { name: /^View bag|Bag$/ }).getByText('1');

  const measureContrast = async () => {
    const { x, y, width, height } = (await number.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
    const clip = { x: x + width / 2 - 3, y: y + height / 2 - 3, width: 6, height: 6 };
    const picture = (await page.screenshot({ clip })).toString('base64');
    return page.evaluate(async (picture) => {
      const image = new Image();
      image.src = `data:image/png;base64,${picture}`;
      await image.decode();
      const canvas = new OffscreenCanvas(6, 6).getContext('2d');
      canvas?.drawImage(image, 0, 0);
      const greens = canvas?.getImageData(0, 0, 6, 6).data.filter((_, index) => index % 4 === 1) ?? [];
      return Math.max(...greens) - Math.min(...greens);
    }, picture);
  };
  await expect.poll(measureContrast).toBeGreaterThan(100);
});

test('a dish with choices leads to them, and a dish that has run out to nothing', async ({ page }) => {
  await page.goto('/fort-greene/menu?category=drinks');
  await expect(page.getByText('Currently unavailable').first()).toBeVisible();
  await expect(page.getByText('Sea Salt Chocolate Cookie', { exact: true })).toBeVisible();
  await expect(getAddButton(page, 'Sea Salt Chocolate Cookie')).toHaveCount(0);
  await expect(getDishLink(page, 'Copper Kettle')).toHaveAttribute('href', '/fort-greene/copper-kettle-104');
});

async function changeToGramercy(page: Page): Promise<void> {
  const ofPhone = page.getByRole('link', { name: 'Hudson Square' });
  await page.getByRole('button', { name: 'Change location' }).or(ofPhone).click();
  await chooseRestaurant(page, 'Gramercy');
}

test('after a change of restaurant, Back leads to the search, and never to the restaurant before', async ({ page }) => {
  await page.goto('/rewards');
  await page.goto('/hudson-square/menu?category=sides');
  await changeToGramercy(page);
  await expect(page).toHaveURL('/gramercy/menu');
  const categories = page.getByRole('dialog', { name: 'Pickup from Gramercy' });
  const broccoli = getAddButton(page, 'Blistered Broccoli');
  await expect(categories.or(broccoli).first()).toBeVisible();
  if (await categories.isVisible()) await categories.getByRole('button', { name: /^Sides/ }).click();
  await broccoli.click();
  await expect(page.getByText('1x Blistered Broccoli added to your bag!')).toBeVisible();

  const search = page.getByRole('textbox', { name: 'Search store, city, state, or zip' });
  await page.goBack();
  await expect(page).toHaveURL('/locations');
  await expect(search).toHaveValue('Gramercy');
  await page.goBack();
  await expect(page).toHaveURL('/rewards');
  await page.goForward();
  await expect(search).toBeVisible();
  await page.goForward();
  await expect(page).toHaveURL('/gramercy/menu');
  await expect(page.getByRole('main')).toContainText('Protein');
});

test('when the bag has moved along, Back leads to its new menu, and no earlier menu asks for it', async ({ page }) => {
  await page.goto('/rewards');
  await page.goto('/hudson-square/menu?category=sides');
  await getAddButton(page, 'Blistered Broccoli').click();
  await expect(page.getByText('1x Blistered Broccoli added to your bag!')).toBeVisible();
  await changeToGramercy(page);
  await expect(page).toHaveURL('/bag');

  const expectNewMenu = async () => {
    await expect(page).toHaveURL('/gramercy/menu');
    await expect(page.getByRole('main')).toContainText('Protein');
  };
  await page.goBack();
  await expectNewMenu();
  await page.goBack();
  await expect(page).toHaveURL('/locations');
  await page.goForward();
  await expectNewMenu();
  await page.goBack();
  await page.goBack();
  await expect(page).toHaveURL('/rewards');
});

test.describe('on a phone', () => {
  test.skip(({ viewport }) => (viewport?.width ?? 0) > 700, 'Wider screens show the menu at once.');

  test('the menu begins with its categories, and stays where the guest has left it', async ({ page }) => {
    await page.goto('/hudson-square/menu');
    const categories = page.getByRole('dialog', { name: 'Pickup from Hudson Square' });
    await categories.getByRole('button', { name: /^Warm Bowls/ }).click();
    await expect(categories).toHaveCount(0);
    await expect(page).toHaveTitle('Pickup from Hudson Square | Ostrel');

    const expectWarmBowls = async () => {
      await expect(page.getByRole('heading', { name: 'Warm Bowls' })).toBeInViewport({ ratio: 1 });
      await expect(page.getByRole('button', { name: 'Scroll to the "Warm Bowls" category' })).toHaveAttribute(
        'aria-current',
        'true',
      );
    };
    await expectWarmBowls();
    await getDishLink(page, 'Copper Kettle').click();
    await expect(page).toHaveURL('/hudson-square/copper-kettle-101');
    await page.goBack();
    await expectWarmBowls();
    await page.getByRole('tab', { name: 'Rewards' }).click();
    await expect(page).toHaveURL('/rewards');
    await page.getByRole('tab', { name: 'Menu' }).click();
    await expectWarmBowls();

    await page.getByRole('button', { name: 'Go back' }).click();
    await expect(categories).toBeVisible();
  });
});
