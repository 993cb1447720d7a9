import { readSandbox, tellSandbox } from './sandbox.ts';
import { expect, test } from './test.ts';
import { signIn } from './visitor.ts';

test('a register charges the card and the credit on the screen, then another card', async ({ page }) => {
  await signIn(page);
  await page.goto('/scan-at-checkout');
  await expect(page.getByText('Everyday', { exact: true })).toBeVisible();
  await expect(page.getByText('$6.50', { exact: true })).toBeVisible();
  const { registerCodes } = await readSandbox();
  await tellSandbox({ scan: { token: registerCodes.find(({ paymentMethodId }) => paymentMethodId)?.token } });
  // The phone has received the message about the order.
  await expect(page.getByText('$0.00', { exact: true })).toBeVisible();
  expect((await readSandbox()).charges).toMatchObject([{ paidWith: 'Visa ending in 4242', status: 'charged' }]);

  await page.getByRole('button', { name: 'Change payment method' }).click();
  await page.getByText('Mastercard ending in 4444', { exact: true }).click();
  await page.getByRole('button', { name: 'Use this card' }).click();
  await expect(page.getByText('Card will expire soon')).toBeVisible();
  const newest = (await readSandbox()).registerCodes.findLast(({ paymentMethodId }) => paymentMethodId);
  expect(newest?.paymentMethodId).toBe('3002');
});

test('a turned phone shows the whole code', async ({ page }) => {
  await page.setViewportSize({ width: 844, height: 390 });
  await signIn(page);
  await page.goto('/scan-at-checkout');
  await expect(page.getByRole('img', { name: 'QR code for the register' })).toBeInViewport({ ratio: 1 });
});
