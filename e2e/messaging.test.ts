import type { Page } from 'playwright/test';

import { expect, test } from './test.ts';
import { addSettings, connectConsentManager, signIn } from './visitor.ts';

// The company's package keeps quiet in a browser that says that it is headless.
test.use({ userAgent: 'Mozilla/5.0 (Linux; Android 14) AppleWebKit/537.36 Chrome/140.0.0.0 Mobile Safari/537.36' });

const welcome = {
  id: 'welcome',
  type: 'inapp',
  trigger_condition: [{ type: 'custom_event', data: { event_name: 'loyalty.onboarding-modal.show' } }],
  data: {
    type: 'MODAL',
    trigger_id: 'welcome',
    message: 'Your first points are there.',
    extras: { ID: 'loyalty.onboarding-modal' },
    btns: [{ id: 0, text: 'See your points', click_action: 'URI', uri: '/rewards' }],
  },
};
const reminder = {
  id: 'reminder',
  type: 'inapp',
  trigger_condition: [{ type: 'open' }],
  data: { type: 'SLIDEUP', message: 'June, your points expire soon' },
};

/** Makes the build one with keys, and plays the company with these messages. Gives what it is told. */
async function connectCompany(page: Page, triggers: object[], more = {}) {
  await addSettings(page, { BRAZE_APP_ID_WEB: 'key', BRAZE_APP_SDK_ENDPOINT: 'sdk.braze.example', ...more });
  const company = { told: [] as string[], status: Promise.resolve(200) };
  await page.route('https://sdk.braze.example/**', async (route) => {
    company.told.push(route.request().postData() ?? '');
    const headers = { 'access-control-allow-origin': '*' };
    await route.fulfill({ status: await company.status, json: { triggers }, headers }).catch(() => {});
  });
  return company;
}

test('June gets her message, and the service hears no secret, nor of her after the sign-out', async ({ page }) => {
  const company = await connectCompany(page, [welcome]);
  const { told } = company;
  const expectTold = (text: string | RegExp) => expect.poll(() => told.join('\n')).toMatch(text);

  await signIn(page);
  await page.goto('/');
  await expect(page.getByText(welcome.data.message)).toBeVisible();
  const events = await page.evaluate(() => JSON.stringify(globalThis.__telemetry?.readSentEvents()));
  expect(events).toContain('diroruvud.onboarding_view');
  await page.getByRole('button', { name: 'See your points' }).click();
  await expect(page).toHaveURL('/rewards');
  await expectTold(/"user_id":"[\w-]+1001","first_name":"June".*"email":"regular@example.com"/);
  await expectTold(/"name":"si".*"name":"sbc"/s);

  await page.goto('/add-gift-card?giftCardId=NjAxOTpQSU4');
  await expectTold(/"deep_link_opened".*giftCardId=\[hidden\]/);
  // What the company refuses late mustn't stay for the next person.
  const { promise: status, resolve: answer } = Promise.withResolvers<number>();
  company.status = status;
  told.length = 0;
  await page.goto('/account/menu');
  await expectTold('1001');
  await page.getByRole('link', { name: 'Sign out' }).click();
  await expect.poll(() => told.at(-1)).not.toContain('1001');
  answer(500);
  await page.waitForTimeout(2000);
  const readStorage = () => page.evaluate(() => JSON.stringify(localStorage));
  await expect.poll(readStorage).not.toMatch(/June|1001/);
  // The same holds when the page is closed before it comes.
  const late = { 1001: { user_id: '1001', first_name: 'June' } };
  await page.evaluate((v) => localStorage.setItem('ab.storage.attributes.key', JSON.stringify({ v })), late);
  await page.reload();
  await expect.poll(readStorage).not.toMatch(/June/);
  expect(told.join()).not.toContain('NjAx');
});

test('a message needs consent, and waits while June types', async ({ page }) => {
  const { told } = await connectCompany(page, [reminder], { ONETRUST_DOMAIN_ID: 'domain' });
  const allow = await connectConsentManager(page);
  await signIn(page);
  await page.goto('/gift/checkout/heart');
  const field = page.getByRole('textbox').first();
  // She takes longer than the message, which comes some seconds after the page.
  const type = (text: string) => field.pressSequentially(text, { delay: 300 });

  await type('Theo, Ada');
  await allow('C0001');
  await type(' and Noor');
  expect(told).toEqual([]);
  await allow('C0001', 'C0004');
  await type(' from the office');
  await expect(field).toHaveValue('Theo, Ada and Noor from the office');
  await field.blur();
  await expect(page.getByRole('dialog', { name: reminder.data.message })).toBeVisible();
});
