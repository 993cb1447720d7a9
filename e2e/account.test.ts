import { expect, test } from './test.ts';
import { signIn, signInByMail } from './visitor.ts';

test('a guest signs in for a page of the account, and is there', async ({ page }) => {
  await page.goto('/account/addresses');
  await page.getByRole('button', { name: 'Join or sign in' }).click();
  await expect(page).toHaveURL(/redirect=(\/|%2F)account(\/|%2F)addresses/);
  await signInByMail(page);
  await expect(page).toHaveURL('/account/addresses');
  await expect(page.getByRole('link', { name: 'Select work address' })).toBeVisible();
});

test('a customer changes their name, and asks to be forgotten', async ({ page }) => {
  await signIn(page);
  await page.goto('/account/info');
  const firstName = page.getByLabel('First name').last();
  await firstName.fill('Juno');
  const save = page.getByRole('button', { name: 'Save' }).last();
  await save.click();
  await expect(save).toBeDisabled();
  await page.reload();
  await expect(firstName).toHaveValue('Juno');

  await page.getByRole('link', { name: 'Delete account' }).last().click();
  await page.getByRole('button', { name: 'Delete your data & account' }).click();
  // Each dialog that is still closing draws the notice as well, so the page holds it more than once.
  await expect(page.getByText('You have successfully requested to delete your account.').first()).toBeVisible();
  await expect(page.getByRole('button', { name: 'Join or sign in' })).toBeVisible();
  await page.reload();
  await expect(page.getByRole('button', { name: 'Join or sign in' })).toBeVisible();
});

test.describe('on a wide screen', () => {
  test.skip(({ viewport }) => (viewport?.width ?? 0) < 700, 'On phones the field has a screen of its own.');

  test('a promo code becomes a reward once', async ({ page }) => {
    await signIn(page);
    await page.goto('/account/credit-and-promo-codes');
    const field = page.getByPlaceholder('Promo code');
    const apply = page.getByRole('button', { name: 'Apply promo code' });
    for (const [code, answer] of [
      ['NOPE', 'This code is not valid.'],
      ['WELCOME5', 'Your promo has been added as a reward.'],
      ['WELCOME5', 'This code has already been applied'],
    ] as const) {
      await field.fill(code);
      await apply.click();
      await expect(page.getByText(answer)).toBeVisible();
    }
  });
});

test('a customer opens a page with the keyboard, and is back where they were', async ({ page }) => {
  await signIn(page);
  await page.goto('/account/menu');
  const link = page.getByRole('link', { name: 'Addresses' });
  await link.press('Enter');
  await expect(page.getByRole('heading', { name: 'Addresses' })).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('link', { name: 'Select home address' })).toBeFocused();
  await page.goBack();
  await expect(link).toBeFocused();
});

test("the browser's Back closes what lies over a page, and only then leads to the page before", async ({ page }) => {
  await signIn(page);
  await page.goto('/account/menu');
  await page.getByRole('link', { name: 'Addresses' }).click();
  await page.getByText('Add new address').click();
  const form = page.getByRole('dialog', { name: 'Add Address' });
  await expect(form).toBeVisible();
  await page.goBack();
  await expect(form).toHaveCount(0);
  await expect(page).toHaveURL('/account/addresses');
  await page.goBack();
  await expect(page).toHaveURL('/account/menu');
});

test('two separate presses remove a saved card, but a double press does not', async ({ page }) => {
  await signIn(page);
  await page.goto('/account/payment-and-gift-cards');
  const removals: string[] = [];
  page.on('request', (request) => request.url().endsWith('/remove-card') && removals.push(request.url()));
  const remove = page.getByRole('button', { name: 'Remove Visa ending in 4242' });
  await remove.dblclick();
  await expect(remove).toHaveText('Remove');
  await remove.click();
  await expect(remove).toHaveCount(0);
  expect(removals).toHaveLength(1);
});
