import type { Page } from 'playwright/test';

import { tellSandbox } from './sandbox.ts';
import { expect, test } from './test.ts';
import { setFlags, signIn } from './visitor.ts';

async function openHome(page: Page): Promise<void> {
  // The offers' dialog would cover the banner.
  await setFlags(page, { 'DEZO-2957-home-offers-modal-enabled': false });
  await signIn(page);
  await page.goto('/locations');
  await page.getByTestId('nav-bar.home').click();
}

test('a guest rates the last order from the home screen, also when an answer gets lost', async ({ page }) => {
  // The phone compares an order's times with its own clock, so the sandbox must follow the real time, too.
  await tellSandbox({ reset: true, clock: null });
  await openHome(page);
  await expect(page.getByText('Let us know how we did')).toBeVisible();
  await page.getByRole('button', { name: 'Rate order' }).click();
  const starsAreSaved = page.waitForResponse(
    (response) => response.request().postData()?.includes('submitFeedback') ?? false,
  );
  // The page may lose a press while it is still loading.
  await expect(async () => {
    await page.getByRole('radio', { name: /^Rate as 5/ }).click();
    await expect(page.getByRole('button', { name: 'Great taste' })).toBeVisible({ timeout: 5_000 });
  }).toPass();
  await starsAreSaved;
  await page.getByRole('button', { name: 'Great taste' }).click();

  await tellSandbox({ rule: { operation: 'submitFeedback', fail: 'network' } });
  await page.getByRole('button', { name: 'Submit' }).click();
  await expect(
    page.getByText('We have not heard back about your feedback. Please try again in a moment.'),
  ).toBeVisible();
  await expect(page.getByRole('button', { name: 'Great taste', pressed: true })).toBeVisible();
  await tellSandbox({ rule: { operation: 'submitFeedback', fail: 'answer-lost' } });
  await page.getByRole('button', { name: 'Submit' }).click();
  await expect(page.getByText(/^Thank you! Your feedback means a lot/)).toBeVisible();
  await expect(page).toHaveURL('/');
  await expect(page.getByText('Let us know how we did')).toHaveCount(0);
});
