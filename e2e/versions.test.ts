import type { Page } from 'playwright/test';

import { readSandbox, tellSandbox } from './sandbox.ts';
import { expect, test } from './test.ts';
import { signIn } from './visitor.ts';

/**
 * From now on, the host has a newer version: all scripts have other addresses, and the old ones lead nowhere. The new
 * ones can only be had once the returned function is called.
 */
async function deploy(page: Page): Promise<() => void> {
  const { origin } = new URL(page.url());
  let isComplete = false;
  await page.route(`${origin}/**`, async (route) => {
    const { pathname } = new URL(route.request().url());
    const [, name] = /^\/_expo\/new\/(.*)/.exec(pathname) ?? [];
    if (pathname.startsWith('/_expo/') && !(name && isComplete)) return route.fulfill({ status: 404 });
    const response = await route.fetch({ url: name ? `${origin}/_expo/${name}` : undefined });
    if (!name && !response.headers()['content-type']?.startsWith('text/html')) return route.fulfill({ response });
    return route.fulfill({ response, body: (await response.text()).replaceAll('"/_expo/', '"/_expo/new/') });
  });
  return () => {
    isComplete = true;
  };
}

// The browser would ask whether a page that comes from the test, not from the host, may ask the sandbox.
test.use({ permissions: ['local-network-access'] });

test('neither a lost connection nor a new version comes between a guest and lunch', async ({ page }) => {
  const getButton = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await page.clock.install({ time: new Date('2026-03-04T12:00:00-05:00') });
  await signIn(page);
  await page.goto('/');
  await getButton('Close modal').click();
  await tellSandbox({ push: { title: 'Dip in', url: '/hudson-square/menu?category=sides', tapped: true } });
  await getButton('Add 1 Hummus & Flatbread to your bag').click();
  const bag = getButton(/^View bag|Bag$/);
  await expect(bag).toContainText('1');

  await page.route('**', (route) => route.abort());
  await bag.click();
  await expect(getButton('Try again')).toBeVisible();
  await page.unroute('**');
  await getButton('Try again').click();
  await getButton('Continue to bag').click();
  await expect(page).toHaveURL('/bag');

  const complete = await deploy(page);
  await getButton('Continue to checkout').click();
  await getButton('Place order').click();
  await getButton('View order').click();
  await expect(getButton('Try again')).toBeVisible();
  complete();
  await expect(page.getByText('Hummus & Flatbread')).toBeVisible();
  await expect(page).toHaveURL(/\/order-status\//);
  expect((await readSandbox()).charges).toHaveLength(1);
});

test('the host answers also an address that begins with two slashes', async ({ request, baseURL }) => {
  expect((await request.get(`${baseURL}//`)).ok()).toBe(true);
});
