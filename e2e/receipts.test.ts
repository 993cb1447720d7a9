import type { Page } from 'playwright/test';

import { sandbox, tellSandbox } from './sandbox.ts';
import { expect, test } from './test.ts';

const getButton = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();

test('what stands on a receipt brings its points', async ({ page }) => {
  await page.goto('/locations');
  const readToken = () => page.evaluate(() => localStorage.getItem('ostrel-order\\csrf-token'));
  await expect.poll(readToken).toBeTruthy();
  await tellSandbox({ signIn: { csrf: await readToken(), customer: 'regular' } });
  await page.goto('/forgot-to-scan');
  // Wide screens show the form at once.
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
  const flags = JSON.stringify({ 'dezo-4664-enable-receipt-screen': true });
  await page.addInitScript((value) => localStorage.setItem('ostrel-order\\FEATURE_FLAG_OVERRIDES', value), flags);
  await page.goto('/receipt/r1');
  await getButton(page, 'Claim order').click();
  const frame = page.frameLocator('#azure-auth-frame');
  await frame.getByLabel('Email').fill('regular@example.com');
  await frame.getByRole('button', { name: 'Continue' }).click();
  await frame.getByLabel('Verification code').waitFor();
  const { signInCodes } = await (await page.request.get(`${sandbox}/control`)).json();
  await frame.getByLabel('Verification code').fill(signInCodes['regular@example.com']);
  await frame.getByRole('button', { name: 'Verify' }).click();
  await expect(page).toHaveURL('/receipt/claim/r1');
  await expect(page.getByText('Points were awarded to your account')).toBeVisible();
});
