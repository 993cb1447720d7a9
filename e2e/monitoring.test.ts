import type { Page } from 'playwright/test';

import { sandbox } from './sandbox.ts';
import { expect, test } from './test.ts';
import { addSettings, connectConsentManager, signIn, signInByMail } from './visitor.ts';

const keys = { DD_RUM_APPLICATION_ID: 'application', DD_RUM_CLIENT_TOKEN: 'client', MIXPANEL_PROJECT_TOKEN: 'project' };

/** Makes the build one with keys, and plays the companies that they belong to. Gives what these are told. */
async function connectServices(page: Page, more = {}): Promise<string[]> {
  await addSettings(page, { ...keys, ...more });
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

test('the companies hear of a guest only while the guest allows it, and leave nothing after a refusal', async ({
  page,
}) => {
  await signIn(page);
  const told = await connectServices(page, { ONETRUST_DOMAIN_ID: 'domain' });
  const allow = await connectConsentManager(page);
  /** Opens a page, leaves an error there, and goes back. */
  const visit = async (name: string) => {
    await page.getByRole('link', { name }).click();
    await expect(page.getByRole('heading', { name })).toBeFocused();
    await page.evaluate((text) => void setTimeout(() => Promise.reject(new Error(text))), `No ${name}`);
    await page.goBack();
  };
  const findTraces = async () => {
    const names = await page.evaluate(() => [...Object.keys(localStorage), document.cookie].join());
    return names.match(/mixpanel|_dd_/g);
  };

  await page.goto('/account/menu');
  await expect(page.locator('script[data-domain-script="domain"]')).toBeAttached();
  await allow('C0001');
  await visit('Addresses');
  await allow('C0001', 'C0002');
  await visit('Favorites');
  await expect.poll(() => told.join()).toMatch(/"message":"No Favorites"/);
  await expect.poll(() => told.join()).toMatch(/"event":"app.page_view".*"distinct_id":"1001"/);

  await allow('C0001');
  await visit('Orders');
  await allow('C0001', 'C0002');
  await visit('Account info');
  await expect.poll(() => told.join()).toMatch(/"message":"No Account info"/);
  await expect.poll(() => told.join()).toMatch(/"pageTitle":"[^"]*info/);
  expect(told.join()).not.toMatch(/No (Addresses|Orders)|account\/(addresses|orders)/);

  await page.reload();
  await expect(page.getByRole('link', { name: 'Orders' })).toBeVisible();
  expect(await findTraces()).not.toBeNull();
  await allow('C0001');
  expect(await findTraces()).toBeNull();
});
