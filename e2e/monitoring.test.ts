import type { Page } from 'playwright/test';

import { sandbox } from './sandbox.ts';
import { expect, test } from './test.ts';
import { signInByMail } from './visitor.ts';

const keys = { DD_RUM_APPLICATION_ID: 'application', DD_RUM_CLIENT_TOKEN: 'client', MIXPANEL_PROJECT_TOKEN: 'project' };

/** Makes the build one with keys, and plays the companies that they belong to. Gives what these are told. */
async function connectServices(page: Page): Promise<string[]> {
  await page.route(/\/js\/web\/index-\w+\.js/, async (route) => {
    const response = await route.fetch();
    // The settings are JSON within a text of the script.
    const start = String.raw`\"extra\":{`;
    const settings = JSON.stringify(JSON.stringify(keys)).slice(2, -2);
    await route.fulfill({ response, body: (await response.text()).replace(start, () => `${start}${settings},`) });
  });
  const told: string[] = [];
  await page.route(/^https:\/\/(api\.mixpanel\.com|browser-intake-datadoghq\.com)\//, async (route) => {
    const text = route.request().postData() ?? '';
    told.push(text.startsWith('data=') ? decodeURIComponent(text) : text);
    await route.fulfill({ body: '1', headers: { 'access-control-allow-origin': '*' } });
  });
  return told;
}

test('the owner learns what a guest did who then signed in, and of a crash, but no secret', async ({ page }) => {
  const told = await connectServices(page);
  const expectTold = (pattern: RegExp) => expect.poll(() => pattern.exec(told.join('\n'))?.[1]);

  await page.goto('/join-or-sign-in?redirect=%2Fadd-gift-card%3FgiftCardId%3DNjAxOTpQSU4');
  await expectTold(/"event":"join-or-sign-in.view".*?"distinct_id":"\$device:([\w-]+)"/).toBeTruthy();
  const [, device] = /\$device:([\w-]+)/.exec(told.join()) ?? [];
  await signInByMail(page);
  await expectTold(/"event":"\$identify".*?"\$anon_distinct_id":"\$device:([\w-]+)"/).toBe(device);
  await expectTold(/"\$distinct_id":"1001","\$set":{"\$email":"([^"]+)"/).toBe('regular@example.com');

  await page.evaluate(() => {
    const cause = new Error('Refused: /gift/redeem/NjAxOTpQSU4');
    setTimeout(() => Promise.reject(new Error('No card', { cause })));
  });
  await expectTold(/"message":"(No card)"/).toBeTruthy();

  const content = /\/content\/.*giftCardsScreen/;
  await page.route(content, async (route) => {
    const { pathname, search } = new URL(route.request().url());
    const response = await route.fetch({ url: sandbox + pathname + search });
    const broken = '"category":{"/gift/redeem/NjAxOTpQSU4":""}';
    await route.fulfill({ response, body: (await response.text()).replace(/"category":"[^"]*"/g, broken) });
  });
  await page.goto('/gift');
  await expect(page.getByRole('heading', { name: 'Something went wrong' })).toBeVisible();
  await expectTold(/"event":"app.error-boundary.crash".*?"distinct_id":"([^"]+)"/).toBe('1001');
  await expectTold(/"message":"(App crash)"/).toBeTruthy();
  expect(told.join()).toContain('[giftCardId]');
  expect(told.join()).not.toMatch(/NjAx|eyJ/);

  await page.unroute(content);
  await page.getByRole('button', { name: 'Restart application' }).click();
  await expect(page.getByText('Welcome back')).toBeVisible();
});
