import { expect, type Page } from 'playwright/test';

import { readSandbox, sandbox, tellSandbox } from './sandbox.ts';

/** Tells the page's app what an earlier start would have stored, before it starts for the first time. */
async function store(page: Page, name: string, text: string): Promise<void> {
  await page.addInitScript(
    ([key = '', value = '']) => {
      const note = `journey ${key}`;
      if (localStorage.getItem(note)) return;
      localStorage.setItem(note, 'stored');
      localStorage.setItem(key, value);
    },
    [`ostrel-order\\${name}`, text],
  );
}

export const setFlags = (page: Page, flags: Record<string, unknown>) =>
  store(page, 'FEATURE_FLAG_OVERRIDES', JSON.stringify(flags));

/** A session of somebody's, with a way to ask and change things in its name. */
export async function openSession(page: Page, customer?: string) {
  let csrf = '';
  const ask = async (query: string, variables = {}) => {
    const response = await page.request.post(`${sandbox}/graphql`, {
      data: { query, variables },
      headers: { 'x-csrf-token': csrf },
    });
    return (await response.json()).data;
  };
  ({ csrf } = (await ask('{ session { csrf } }')).session);
  if (customer) await tellSandbox({ signIn: { csrf, customer } });
  return { csrf, ask };
}

/** The session that the app in this page will go on with. */
export async function beginSession(page: Page, customer?: string) {
  const { csrf, ask } = await openSession(page, customer);
  await store(page, 'csrf-token', csrf);
  return ask;
}

/** Makes the browser June's, as a sign-in would. */
export const signIn = (page: Page, customer = 'regular') => beginSession(page, customer);

/** The code in the mail that the identity provider sent last. */
export async function readMail(email: string): Promise<string> {
  const code = (await readSandbox()).signInCodes[email];
  if (!code) throw new Error(`Nothing was mailed to ${email}.`);
  return code;
}

/** Goes through the steps of a sign-in that is open. */
export async function signInByMail(page: Page, email = 'regular@example.com'): Promise<void> {
  const frame = page.frameLocator('#azure-auth-frame');
  await frame.getByLabel('Email').fill(email);
  await frame.getByRole('button', { name: 'Continue' }).click();
  const code = frame.getByLabel('Verification code');
  await code.waitFor();
  await code.fill(await readMail(email));
  await frame.getByRole('button', { name: 'Verify' }).click();
}

/** What the order API is asked under this name, from now on. */
export function listen(page: Page, operation: string): unknown[] {
  const questions: unknown[] = [];
  page.on('request', (request) => {
    const body = request.url().endsWith('/graphql') && request.postDataJSON();
    if (body?.operationName === operation) questions.push(body.variables);
  });
  return questions;
}

/** Finds a restaurant by its name, in a search that may show places first. */
export async function chooseRestaurant(page: Page, name: string): Promise<void> {
  await page.getByRole('textbox', { name: 'Search store, city, state, or zip' }).fill(name);
  const restaurants = page.getByText(/^OT Restaurants \(\d/);
  const card = page.getByRole('button', { name: `Location result for ${name}` });
  await expect(restaurants.or(card).first()).toBeVisible();
  if (await restaurants.isVisible()) await restaurants.click();
  await card.click();
}
