import type { Page } from 'playwright/test';

import { tellSandbox } from './sandbox.ts';
import { expect, test } from './test.ts';
import { listen, signIn, signInByMail } from './visitor.ts';

const getButton = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).first();

test('an offer is seen at home, taken on among the rewards, and counts with the next order', async ({ page }) => {
  await signIn(page, 'regular');
  await page.goto('/');
  const offers = page.getByRole('dialog', { name: 'Loyalty offers modal' });
  await expect(offers.getByText('Three in a month')).toBeVisible();
  await getButton(page, 'Close modal').click();
  await expect(offers).toBeHidden();

  await page.goto('/rewards');
  await expect(page.getByText('1,240 points', { exact: true }).last()).toBeAttached();
  await getButton(page, 'Start').click();
  await expect(getButton(page, '0 of 3 orders')).toBeVisible();

  await getButton(page, /^(Open points history screen|Points history)$/).click();
  const history = page.getByRole('dialog', { name: 'Points History + FAQ' });
  const rows = history.getByText('Order', { exact: true });
  await expect(rows).not.toHaveCount(0);
  const before = await rows.count();
  await getButton(page, 'See more').click();
  await expect.poll(() => rows.count()).toBeGreaterThan(before);
  await getButton(page, 'Close').click();
  await expect(history).toBeHidden();

  await page.goto('/');
  // The home screen no longer shows an offer that the guest has looked at.
  await expect(offers).toBeVisible();
  await expect(offers.getByText('Three in a month')).toHaveCount(0);
});

test.describe('on a phone', () => {
  test.skip(({ viewport }) => (viewport?.width ?? 0) > 700, 'Wider screens explain the programme on the rewards page.');

  test('the page about the programme keeps its close button when the phone is turned', async ({ page }) => {
    await signIn(page, 'regular');
    await page.goto('/rewards');
    await getButton(page, 'How it works').click();
    await page.setViewportSize({ width: 844, height: 390 });
    const dialog = page.getByRole('dialog', { name: 'How it works' });
    await dialog.getByText('See full').scrollIntoViewIfNeeded();
    const close = dialog.getByRole('button', { name: 'Go back' });
    await expect(close).toBeInViewport();
    await close.click();
    await expect(dialog).toBeHidden();
  });
});

for (const isLoadedAnew of [false, true]) {
  const signInPage = isLoadedAnew ? 'a sign-in whose page was loaded anew' : 'the sign-in';
  test(`a guest has the offer that a link accepts after ${signInPage}, and asks for it once`, async ({ page }) => {
    const acceptances = listen(page, 'loyaltyOfferOptInOnFocus');
    await page.goto('/rewards?challengeId=three-orders&optIn=true');
    await getButton(page, 'Join or sign in').click();
    await expect(page).toHaveURL(/^[^?]*join-or-sign-in/);
    if (isLoadedAnew) await page.reload();
    await signInByMail(page);
    await expect(page).toHaveURL('/rewards');
    await expect(getButton(page, '0 of 3 orders')).toBeVisible();
    expect(acceptances).toEqual([{ challengeId: 'three-orders' }]);
  });
}

test('a row of cards keeps its arrows when the window is widened', async ({ page }) => {
  await page.setViewportSize({ width: 768, height: 800 });
  await signIn(page);
  await page.goto('/rewards');
  const arrows = page.getByRole('button', { name: 'Next item' });
  await expect(arrows).toHaveCount(2);
  await page.setViewportSize({ width: 1600, height: 800 });
  // All rewards fit now, but the last offer is still cut off.
  await expect(arrows).toHaveCount(1);
});

test('a message welcomes a new member at home, and leads to the rewards', async ({ page }) => {
  await signIn(page, 'regular');
  await page.goto('/');
  const offers = page.getByRole('dialog', { name: 'Loyalty offers modal' });
  await expect(offers).toBeVisible();
  const extras = { ID: 'loyalty.onboarding-modal' };
  await tellSandbox({ inAppMessage: { title: 'Welcome', button: 'Your rewards', url: '/rewards', extras } });
  await expect(page.getByRole('dialog', { name: 'Welcome' })).toBeVisible();
  await expect(offers).toBeHidden();
  await getButton(page, 'Your rewards').click();
  await expect(page).toHaveURL('/rewards');
});

test('a customer who has left the programme joins again', async ({ page }) => {
  await signIn(page, 'left');
  await page.goto('/rewards');
  await tellSandbox({ rule: { operation: 'OptInDiRoruvud', fail: 'error', times: 1 } });
  const joinButton = getButton(page, 'Join DI Roruvud');
  await joinButton.click();
  await expect(joinButton).toBeEnabled();
  await joinButton.click();
  await expect(page.getByText('Hi Noor, you have')).toBeVisible();
});

test('a member with a slow device who has seen the rewards before soon sees them again', async ({ page }) => {
  const greeting = page.getByText('Hi Ada, you have');
  await signIn(page, 'premium');
  await page.goto('/rewards');
  await expect(greeting).toBeVisible();
  await page.goto('/account/menu', { waitUntil: 'networkidle' });

  const device = await page.context().newCDPSession(page);
  await device.send('Emulation.setCPUThrottlingRate', { rate: 6 });
  await tellSandbox({ rule: { operation: 'HasUnseenChallenges', delayMs: 60 } });
  await page.getByTestId('nav-bar.loyalty').filter({ visible: true }).click();
  await expect(greeting).toBeVisible();
});
