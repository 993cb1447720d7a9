import type { Page } from 'playwright/test';

import { expect, test } from './test.ts';
import { setFlags, signIn, signInByMail } from './visitor.ts';

const getButton = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();

test('a guest gets the points by typing in a receipt', async ({ page }) => {
  await signIn(page);
  await page.goto('/forgot-to-scan');
  // Wide screens show the form without this button.
  if ((page.viewportSize()?.width ?? 0) < 700) await getButton(page, 'Get started').click();
  await page.getByLabel('Zip code').fill('60607');
  await page.getByLabel('Order ID').fill('62003');
  await page.getByLabel('Purchase date').fill('03/03/2026');
  await page.getByLabel('Order total').fill('$19.99');
  await getButton(page, 'Requests points for this order').click();
  await expect(page.getByText('Points were added to your account.')).toBeVisible();
  await getButton(page, 'View your points history').click();
  await expect(page.getByText('1,420 points', { exact: true }).last()).toBeAttached();
});

test('a guest with a receipt signs in, and has its points', async ({ page }) => {
  await setFlags(page, { 'dezo-4664-enable-receipt-screen': true });
  await page.goto('/receipt/r1');
  await getButton(page, 'Claim order').click();
  await signInByMail(page);
  await expect(page).toHaveURL('/receipt/claim/r1');
  await expect(page.getByText('Points were awarded to your account')).toBeVisible();
});
