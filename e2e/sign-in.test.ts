import type { Page } from 'playwright/test';

import { expect, test } from './test.ts';
import { readMail, signIn, signInByMail } from './visitor.ts';

const frame = '#azure-auth-frame';

/** Opens the sign-in on the way to a menu, and has a code sent to the address. */
async function askForCode(page: Page, email: string): Promise<void> {
  await page.goto('/join-or-sign-in?redirect=/hudson-square/menu');
  await expect(page.getByText('Sign in or create an account')).toBeVisible();
  await page.frameLocator(frame).getByLabel('Email').fill(email);
  await page.frameLocator(frame).getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByRole('heading', { name: 'Please verify your email address' })).toBeVisible();
  await expect(page.getByText(`${email}.`)).toBeVisible();
}

async function enterCode(page: Page, code: string): Promise<void> {
  await page.frameLocator(frame).getByLabel('Verification code').fill(code);
  await page.frameLocator(frame).getByRole('button', { name: 'Verify' }).click();
}

async function expectMenuAboveHome(page: Page): Promise<void> {
  await expect(page).toHaveURL('/hudson-square/menu');
  await page.goBack();
  await expect(page).toHaveURL('/');
}

test('a customer signs in and is where they were going', async ({ page }) => {
  await askForCode(page, 'regular@example.com');
  await enterCode(page, await readMail('regular@example.com'));
  await expectMenuAboveHome(page);
});

test('a guest who reads the code elsewhere finds the same step, also after a wrong one', async ({ page, context }) => {
  await askForCode(page, 'regular@example.com');
  const code = page.frameLocator(frame).getByLabel('Verification code');
  await code.fill('12');
  const mail = await context.newPage();
  await mail.bringToFront();
  await page.setViewportSize({ width: 844, height: 390 });
  await page.bringToFront();
  await expect(code).toHaveValue('12');

  await enterCode(page, 'wrong');
  await expect(page.frameLocator(frame).getByRole('alert')).toContainText('That isn’t the code');
  await page.getByText('Resend').click();
  await expect(page.getByText('A new code is on its way.')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Please verify your email address' })).toBeVisible();
});

test('a guest joins and is where they were going', async ({ page }) => {
  const email = 'ada@example.com';
  await askForCode(page, email);
  await enterCode(page, await readMail(email));
  await expect(page.getByRole('heading', { name: 'Welcome! Create your account' })).toBeVisible();
  await expect(page.getByLabel('Email')).toHaveValue(email);
  await expect(page.getByLabel('Email')).not.toBeEditable();

  await page.getByLabel('First name').fill('Ada');
  await page.getByLabel('Last name').fill('Berg');
  await page.getByLabel('Phone number').pressSequentially('212555123499x');
  await expect(page.getByLabel('Phone number')).toHaveValue('212-555-1234');
  await page.getByLabel('Zip code').pressSequentially('10a001');
  await expect(page.getByLabel('Zip code')).toHaveValue('10001');

  const terms = page.getByRole('checkbox', { name: 'Terms and conditions' });
  const webSite = page.waitForEvent('popup');
  await page.getByRole('link', { name: 'terms of use' }).click();
  await (await webSite).close();
  await expect(terms).not.toBeChecked();

  const create = page.getByRole('button', { name: 'Create account' });
  await expect(create).toBeDisabled();
  await terms.click();
  await create.click();
  await expectMenuAboveHome(page);
});

test('on a turned phone, the invitation scrolls to its button', async ({ page }) => {
  await page.setViewportSize({ width: 844, height: 390 });
  await page.goto('/payments');
  const button = page.getByRole('dialog').getByRole('button', { name: 'Join or sign in' });
  await button.waitFor();
  await page.mouse.move(422, 200);
  await page.mouse.wheel(0, 400);
  await expect(button).toBeInViewport({ ratio: 1 });
});

test('in the oldest browsers that the app supports, a customer signs in and adds a dish', async ({ page }) => {
  await page.addInitScript(() => {
    const newerFunctions: [holder: object, names: string[]][] = [
      [AbortSignal, ['any']],
      [Array, ['fromAsync']],
      [Array.prototype, ['toReversed', 'toSorted', 'toSpliced', 'with']],
      [Element.prototype, ['checkVisibility']],
      [Iterator.prototype, ['drop', 'every', 'filter', 'find', 'flatMap', 'forEach', 'map', 'some', 'take', 'toArray']],
      [Map, ['groupBy']],
      [Object, ['groupBy']],
      [Promise, ['try', 'withResolvers']],
      [Set.prototype, ['difference', 'intersection', 'isDisjointFrom', 'isSubsetOf', 'isSupersetOf', 'union']],
      [URL, ['canParse', 'parse']],
      [window, ['cancelIdleCallback', 'requestIdleCallback']],
    ];
    for (const [holder, names] of newerFunctions) for (const name of names) Reflect.deleteProperty(holder, name);
  });
  await page.goto('/join-or-sign-in?redirect=/hudson-square/copper-kettle-101');
  await signInByMail(page);
  await page.getByRole('button', { name: /^Continue.*\$/ }).click();
  await page.getByRole('button', { name: /^Add to bag.*\$/ }).click();
  await page.getByRole('button', { name: 'Continue to bag' }).click();
  await expect(page.getByRole('button', { name: /^Copper Kettle, / })).toBeVisible();
});

test('a sign-out removes what the browser has stored, also after it has closed the database', async ({ page }) => {
  const readStored = () =>
    page.evaluate(
      () =>
        new Promise<string>((resolve) => {
          const request = indexedDB.open('order-api-cache');
          request.onsuccess = () => {
            const all = request.result.transaction('entries').objectStore('entries').getAll();
            all.onsuccess = () => resolve(all.result.join());
          };
        }),
    );
  await signIn(page);
  await page.goto('/account/menu');
  const signOut = page.getByRole('link', { name: 'Sign out' });
  await signOut.waitFor();
  await expect.poll(readStored).toContain('regular@example.com');
  await page.evaluate(() => {
    const { transaction } = IDBDatabase.prototype;
    IDBDatabase.prototype.transaction = function (...request) {
      IDBDatabase.prototype.transaction = transaction;
      this.close();
      return transaction.apply(this, request);
    };
  });
  await signOut.click();
  await expect(page.getByRole('button', { name: 'Join or sign in' })).toBeVisible();
  expect(await readStored()).not.toContain('regular@example.com');
});
