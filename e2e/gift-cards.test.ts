import type { Page } from 'playwright/test';

import { readSandbox, tellSandbox } from './sandbox.ts';
import { expect, test } from './test.ts';
import { signIn } from './visitor.ts';

const getButton = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

async function begin(page: Page): Promise<void> {
  await page.clock.install({ time: new Date('2026-03-04T12:00:00-05:00') });
  await signIn(page);
}

async function chooseNewCard(page: Page, number: string): Promise<void> {
  await getButton(page, 'New card').click();
  await page.getByLabel('Card number').fill(number);
  await page.getByLabel('Expires (MM / YY)').fill('12/30');
  await page.getByLabel('Security code').fill('123');
  await getButton(page, 'Use this card').click();
}

test('a gift is paid once, opened by its link, and spent by its receiver', async ({ page }) => {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await begin(page);
  await page.goto('/gift');
  await getButton(page, /bouquet/).click();
  await expect(getButton(page, 'Buy now')).toBeDisabled();
  await page.getByLabel('Who’s this gift for?').fill('Theo');
  await page.getByRole('radio', { name: '$50', exact: true }).click();
  await expect(page.getByText('$50.00')).toBeVisible();
  await chooseNewCard(page, '4242 4242 4242 4242');
  await getButton(page, 'Buy now').dblclick();
  await expect(page.getByText('Waiting for payment confirmation...')).toBeVisible();
  await expect(page.getByText('$50 gift card to Theo')).toBeVisible();
  expect((await readSandbox()).charges).toMatchObject([{ amount: 5000, status: 'charged' }]);

  await getButton(page, /^Copy link/).dblclick();
  await expect(page.getByText('Copied!')).toHaveCount(1);
  const link = new URL(await page.evaluate(() => navigator.clipboard.readText()));
  await page.goto(link.pathname);
  await expect(page.getByText('To Theo from June')).toBeVisible();
  await getButton(page, 'Add to your account').click();
  await expect(page.getByText('Credit added successfully')).toBeVisible();
  await expect(page).toHaveURL('/account/gift-cards');
});

test('a payment that takes too long can be given up, and the card is still as it was', async ({ page }) => {
  await begin(page);
  await page.goto('/gift/checkout/heart');
  await page.getByLabel('Who’s this gift for?').fill('Theo');
  await chooseNewCard(page, '4000 0000 0000 4046');
  await getButton(page, 'Buy now').click();
  await expect(page.getByText('This is taking longer than expected.')).toBeVisible({ timeout: 40_000 });
  await getButton(page, 'Cancel payment').click();
  await expect(page.getByLabel('Who’s this gift for?')).toHaveValue('Theo');
  expect((await readSandbox()).charges).toEqual([]);
});

test('a birthday gift is mailed at its hour', async ({ page }) => {
  await begin(page);
  await page.goto('/gift/checkout/balloons');
  await page.getByLabel('Who’s this gift for?').fill('Theo');
  await page.getByRole('radio', { name: 'Schedule' }).click();
  await page.getByLabel('Recipient email').fill('theo');
  // The press takes the focus from the wrong address, and its notice must not move the card away.
  await getButton(page, /^Mastercard/).click({ delay: 200 });
  await expect(getButton(page, /^Mastercard/)).toHaveAttribute('aria-pressed', 'true');
  await page.getByLabel('Recipient email').fill('theo@example.com');
  await getButton(page, 'Buy now').click();
  await expect(page.getByText(/^Your gift will be sent to/)).toBeVisible();
  expect((await readSandbox()).giftCardMails).toEqual([]);
  await tellSandbox({ advanceMinutes: 60 });
  await expect.poll(async () => (await readSandbox()).giftCardMails).toMatchObject([{ to: 'theo@example.com' }]);
});

test("the browser's Back leads away from a filled-in gift card only when its buyer agrees", async ({ page }) => {
  await signIn(page);
  await page.goto('/gift');
  await getButton(page, /bouquet/).click();
  const recipient = page.getByLabel('Who’s this gift for?');
  await recipient.fill('Theo');
  await page.goBack();
  await getButton(page, 'Cancel').click();
  await expect(recipient).toHaveValue('Theo');
  await page.goBack();
  await getButton(page, 'Leave').click();
  await expect(page).toHaveURL('/gift');
});

test('on a turned phone, the form for a gift card scrolls below the title and the close button', async ({ page }) => {
  await page.setViewportSize({ width: 844, height: 390 });
  await signIn(page);
  await page.goto('/add-gift-card');
  await page.getByText(/^If entering gift card number/).scrollIntoViewIfNeeded();
  await expect(page.getByRole('heading', { name: 'Redeem gift card' })).toBeInViewport();
});
