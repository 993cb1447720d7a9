import { expect, type Locator, type Page } from 'playwright/test';

import { readSandbox, sandbox, tellSandbox } from './sandbox.ts';

/** Writes a text into the page's storage before the app starts, as an earlier start would have done. */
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

/** Gives the app settings that its build doesn't have, such as a company's keys. */
export async function addSettings(page: Page, settings: Record<string, string>): Promise<void> {
  await page.route(/\/js\/web\/index-\w+\.js/, async (route) => {
    const response = await route.fetch();
    // The settings are JSON within a text of the script.
    const start = String.raw`\"extra\":{`;
    const text = JSON.stringify(JSON.stringify(settings)).slice(2, -2);
    await route.fulfill({ response, body: (await response.text()).replace(start, () => `${start}${text},`) });
  });
}

/** Plays the consent manager, and gives a function that tells the app which groups the guest allows. */
export async function connectConsentManager(page: Page) {
  await page.route('https://cdn.cookielaw.org/scripttemplates/otSDKStub.js', (route) => route.fulfill({ body: '' }));
  return (...groups: string[]) =>
    page.evaluate((detail) => dispatchEvent(new CustomEvent('OneTrustGroupsUpdated', { detail })), groups);
}

/** Opens a session at the order API. Returns its token, and a function that asks and changes things in its name. */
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

/** Opens a session that the app in this page will continue. */
export async function beginSession(page: Page, customer?: string) {
  const { csrf, ask } = await openSession(page, customer);
  await store(page, 'csrf-token', csrf);
  return ask;
}

/** Signs the browser in as June, without the steps of a sign-in. */
export const signIn = (page: Page, customer = 'regular') => beginSession(page, customer);

/** Reads the code that the identity provider mailed last. */
export async function readMail(email: string): Promise<string> {
  const code = (await readSandbox()).signInCodes[email];
  if (!code) throw new Error(`Nothing was mailed to ${email}.`);
  return code;
}

/** Goes through the steps of the sign-in that the page shows. */
export async function signInByMail(page: Page, email = 'regular@example.com'): Promise<void> {
  const frame = page.frameLocator('#azure-auth-frame');
  await frame.getByLabel('Email').fill(email);
  await frame.getByRole('button', { name: 'Continue' }).click();
  const code = frame.getByLabel('Verification code');
  await code.waitFor();
  await code.fill(await readMail(email));
  await frame.getByRole('button', { name: 'Verify' }).click();
}

/**
 * Watches a control until a text comes or goes, or else the control itself. `reached` is what a press would reach in that
 * moment at the control's present place: the guest's finger may be on its way there. Wait for this function before you
 * bring about the change, or else it may go unseen.
 */
export async function findUnderFinger(control: Locator, text?: string): Promise<{ reached: Promise<string | null> }> {
  const watch = await control.evaluateHandle((element, text) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    const checkIfThere = () => (text ? document.body.textContent.includes(text) : element.isConnected);
    const wasThere = checkIfThere();
    const press = new Promise<string | null>((resolve) => {
      const look = () => {
        if (checkIfThere() === wasThere) return requestAnimationFrame(look);
        const reached = document.elementFromPoint(x + width / 2, y + height / 2);
        resolve(reached?.closest('a, button, [role=button]')?.textContent ?? null);
      };
      look();
    });
    return { press };
  }, text);
  return { reached: watch.evaluate(({ press }) => press) };
}

/** Holds the answers to an operation back, until the returned function is called. */
export async function holdBack(page: Page, operation: string): Promise<() => void> {
  const { promise, resolve } = Promise.withResolvers<void>();
  await page.route('**/graphql', async (route) => {
    if (route.request().postDataJSON()?.operationName === operation) await promise;
    await route.fallback();
  });
  return resolve;
}

/** Collects the variables of each request with this operation name, from now on. */
export function listen(page: Page, operation: string): unknown[] {
  const questions: unknown[] = [];
  page.on('request', (request) => {
    const body = request.url().endsWith('/graphql') && request.postDataJSON();
    if (body?.operationName === operation) questions.push(body.variables);
  });
  return questions;
}

/** Finds a restaurant by its name. The search may list places first, and restaurants behind a button. */
export async function chooseRestaurant(page: Page, name: string): Promise<void> {
  await page.getByRole('textbox', { name: 'Search store, city, state, or zip' }).fill(name);
  const restaurants = page.getByText(/^OT Restaurants \(\d/);
  const card = page.getByRole('button', { name: `Location result for ${name}` });
  await expect(restaurants.or(card).first()).toBeVisible();
  if (await restaurants.isVisible()) await restaurants.click();
  await card.click();
}
