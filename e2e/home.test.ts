import { tellSandbox } from './sandbox.ts';
import { expect, test } from './test.ts';

test.beforeEach(() => tellSandbox({ reset: true }));

test('the first page shows restaurants nearby', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByText(/\d+ restaurants/)).toBeVisible();
});
