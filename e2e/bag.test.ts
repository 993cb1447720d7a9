import type { Page } from 'playwright/test';

import { readSandbox, tellSandbox } from './sandbox.ts';
import { expect, test } from './test.ts';
import { findUnderFinger, setFlags, signIn } from './visitor.ts';

const getButton = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

/** Opens the customer's bag, after the suggested extras. Its dishes cost more than June's credit covers. */
async function openBag(page: Page, menu = '/hudson-square/menu?category=sides', customer?: string): Promise<void> {
  await page.clock.install({ time: new Date('2026-03-04T12:00:00-05:00') });
  await signIn(page, customer);
  await page.goto(menu);
  const addButton = getButton(page, 'Add 1 Hummus & Flatbread to your bag');
  await addButton.click();
  const bag = getButton(page, /^View bag|Bag$/);
  await expect(bag).toContainText('1');
  await bag.click();
  await getButton(page, 'Continue to bag').click();
}

test('an order is reviewed, taken back, placed once and paid once', async ({ page }) => {
  const orders: string[] = [];
  page.on('request', (request) => {
    const name = /"operationName":"(SubmitBagOrder\w*|CreateOrderPaymentIntent)"/.exec(request.postData() ?? '')?.[1];
    if (name) orders.push(name);
  });
  await openBag(page);

  // After each press, the next button appears under the guest's finger: the second press must not reach it.
  await getButton(page, 'Continue to checkout').dblclick();
  const placeOrder = getButton(page, 'Place order');
  await placeOrder.dblclick();
  await expect(page.getByText('Something looks wrong?')).toBeVisible();
  await getButton(page, 'Go back').click();
  await expect(getButton(page, 'Continue to checkout')).toBeEnabled();
  await page.clock.runFor(6000);
  expect(orders).toEqual([]);

  await tellSandbox({ rule: { operation: 'SubmitBagOrderWithPaymentMethod', delayMs: 3000, times: 1 } });
  await getButton(page, 'Continue to checkout').click();
  const total = await page.getByTestId('ledger.total').textContent();
  await placeOrder.click();
  await expect(page.getByText('Placing your order now')).toBeVisible();
  await page.evaluate(() => window.history.back());
  await page.keyboard.press('Escape');
  await expect(page.getByText('Placing your order now')).toBeVisible();
  await expect(page).toHaveURL('/bag');

  await expect(page).toHaveURL('/');
  expect(orders).toEqual(['SubmitBagOrderWithPaymentMethod']);
  const { charges } = await readSandbox();
  expect(charges.map(({ amount }) => `$${(amount / 100).toFixed(2)}`)).toEqual([total]);
});

test('a press where a dish has just gone changes no other dish', async ({ page }) => {
  const ask = await signIn(page);
  for (const productId of ['north-pier-101', 'copper-kettle-101']) {
    const dish = { productId, quantity: 1, additions: [], removals: [], substitutions: [], mixedDressingDetails: [] };
    await ask('mutation ($input: AddLineItemToCartInput!) { addLineItemToCart(input: $input) { __typename } }', {
      input: dish,
    });
  }
  await page.goto('/bag');
  await getButton(page, 'Continue to bag').click();
  const decrease = getButton(page, 'Decrease product quantity').first();
  const { reached } = await findUnderFinger(decrease, 'North Pier');
  await decrease.click();
  expect(await reached).toBeNull();
});

test('what was wrong with the last attempt does not lie over the next one', async ({ page }) => {
  const declined = { __typename: 'DeclinedPaymentMethod', message: 'No.' };
  await tellSandbox({ rule: { operation: 'SubmitBagOrderWithPaymentMethod', member: declined, times: 1 } });
  await openBag(page);
  const notice = page.getByText(/this transaction has been declined/);
  const order = async () => {
    await getButton(page, 'Continue to checkout').click();
    await getButton(page, 'Place order').click();
    await expect(page.getByText('Something looks wrong?')).toBeVisible();
  };
  await order();
  await expect(notice).toBeVisible();
  await order();
  await expect(notice).toHaveCount(0);
});

test('the wish for a payment method goes once the guest has chosen one', async ({ page }) => {
  await openBag(page, undefined, 'new');
  await getButton(page, 'Continue to checkout').click();
  const notice = page.getByText('Please add a payment method');
  await getButton(page, 'Place order').click();
  await expect(notice).toBeVisible();
  await getButton(page, 'Select payment option').click();
  await getButton(page, 'Cash App Pay').click();
  await expect(getButton(page, 'Place order')).toBeVisible();
  await expect(notice).toHaveCount(0);
});

async function chooseNewCard(page: Page, number: string): Promise<void> {
  await getButton(page, /^(Change payment method|Select payment option)/).click();
  await getButton(page, 'New card').click();
  await expect(getButton(page, 'Use this card')).toBeInViewport({ ratio: 1 });
  await page.getByLabel('Card number').fill(number);
  await page.getByLabel('Expires (MM / YY)').fill('12/30');
  await page.getByLabel('Security code').fill('123');
  await page.getByLabel('ZIP code').fill('10013');
  await page.getByRole('checkbox', { name: 'Save this card for next time' }).click();
  await getButton(page, 'Use this card').click();
}

test('an order API that tells "none" in other ways sells two lunches and a gift card', async ({ page }) => {
  await tellSandbox({ answerOtherwise: true });
  await openBag(page, undefined, 'new');
  await getButton(page, 'Continue to checkout').click();
  await chooseNewCard(page, '4242 4242 4242 4242');
  await getButton(page, 'Place order').click();
  await expect(page).toHaveURL('/');

  await tellSandbox({ rule: { operation: 'BagPaymentInfo', failField: 'customerPaymentInfo' } });
  await page.goto('/hudson-square/menu?category=sides');
  await getButton(page, 'Add 1 Hummus & Flatbread to your bag').click();
  await getButton(page, /^View bag|Bag$/).click();
  await getButton(page, 'Continue to bag').click();
  await getButton(page, 'Continue to checkout').click();
  await getButton(page, 'Place order').click();
  await expect(page).toHaveURL('/');

  await page.goto('/gift/checkout/heart');
  await page.getByLabel('Who’s this gift for?').fill('June');
  await getButton(page, 'Buy now').click();
  await expect(page.getByText(/gift card to June/)).toBeVisible();
  expect((await readSandbox()).charges).toHaveLength(3);
});

test('a payment that a reload has cut off is waited for, and can be given up', async ({ page }) => {
  await openBag(page);
  await getButton(page, 'Continue to checkout').click();
  await chooseNewCard(page, '4000 0000 0000 4046');
  const isIntentMade = page.waitForResponse((response) =>
    Boolean(response.request().postData()?.includes('CreateOrderPaymentIntent')),
  );
  await getButton(page, 'Place order').click();
  await isIntentMade;
  await page.reload();
  await expect(page.getByText('Waiting for payment confirmation...')).toBeVisible();
  await expect(page.getByText('This is taking longer than expected.')).toBeVisible();
  await getButton(page, 'Continue to checkout').click();
  await expect(getButton(page, 'Place order')).toBeEnabled();
  expect((await readSandbox()).charges).toEqual([]);
});

test('an order that a reload has cut off is waited for, also where payments are not followed', async ({ page }) => {
  await setFlags(page, { 'DEZO-4828-order-payment-state-polling-enabled': false });
  await openBag(page);
  await tellSandbox({ rule: { operation: 'SubmitBagOrderWithPaymentMethod', delayMs: 8000 } });
  const isSent = page.waitForRequest((request) => Boolean(request.postData()?.includes('SubmitBagOrder')));
  await getButton(page, 'Continue to checkout').click();
  await getButton(page, 'Place order').click();
  await isSent;
  await page.reload();
  await expect(page.getByText('Waiting for payment confirmation')).toBeVisible();
  await expect(page).toHaveURL('/');
  expect((await readSandbox()).charges).toHaveLength(1);
});

test('the time stays as the guest has chosen it', async ({ page }) => {
  await openBag(page);
  const time = getButton(page, /^Change order time/);
  await time.click();
  await page.getByRole('button', { name: /^Time option, Day, Today/ }).click();
  const confirm = page.getByRole('button', { name: /^Confirm selected time Today, / });
  const chosen = (await confirm.getAttribute('aria-label'))?.split(', ')[1] ?? '';
  await confirm.click();
  await expect(time).toHaveText(chosen);
  await expect(time).toBeFocused();
  await page.reload();
  await getButton(page, 'Continue to bag').click();
  await expect(time).toHaveText(chosen);
});

test('an order is reviewed only with a time', async ({ page }) => {
  await openBag(page);
  await tellSandbox({ close: '101' });
  await page.reload();
  await getButton(page, 'Continue to bag').click();
  await getButton(page, 'Continue to checkout').click();
  await getButton(page, 'Place order').click();
  const review = page.getByText('Review your order');
  await review.or(page.getByText('Please select a time for this order')).first().waitFor();
  expect(await review.count()).toBe(0);
  await expect(getButton(page, 'Place order')).toHaveCount(0);
});

test('a quantity that was chosen just before a reload counts, or before another screen opened', async ({ page }) => {
  await openBag(page);
  const quantity = page.getByLabel('Current product quantity');
  await getButton(page, 'Increase product quantity').click();
  await page.reload();
  await getButton(page, 'Continue to bag').click();
  await expect(quantity).toHaveText('2');

  await getButton(page, 'Increase product quantity').click();
  await getButton(page, 'Change location: Hudson Square').click();
  await expect(page).toHaveURL('/reorder-change-location');
  await page.goBack();
  await expect(getButton(page, 'Continue to checkout')).toBeEnabled();
  await expect(quantity).toHaveText('3');
});

test('a delivery has to be worth its way', async ({ page }) => {
  await setFlags(page, { 'DEZO-5341-order-delivery-minimum-block-enabled': true });
  await openBag(page, '/delivery/2001/menu?category=sides');
  const notice = page.getByText(/^Delivery minimum not met. Add \$[\d.]+ more to meet the \$15.00/);
  for (const _ of [1, 2, 3]) await getButton(page, 'Continue to checkout').click();
  await expect(notice).toBeVisible();
  await expect(page.getByText('+2')).toHaveCount(0);
  await page.getByRole('button', { name: 'Increase product quantity' }).first().click();
  await expect(notice).toHaveCount(0, { timeout: 5000 });

  const location = page.getByRole('button', { name: /^Change location: / });
  await location.click();
  await tellSandbox({ rule: { operation: 'updateBagDeliveryPreferences', fail: 'server', times: 1 } });
  const notes = page.getByLabel('Add a note for the courier');
  await notes.fill('Ring twice');
  const save = getButton(page, 'Save Delivery Preferences');
  await save.click();
  await expect(page.getByText("Oops, we couldn't save your delivery preferences, please try again.")).toBeVisible();
  await save.click();
  await expect(notes).toHaveCount(0);
  await location.click();
  await expect(notes).toHaveValue('Ring twice');
});

test.describe('on a phone', () => {
  test.use({ isMobile: true });
  test.skip(({ viewport }) => (viewport?.width ?? 0) > 700, 'Only phones are held in the hand.');

  test('two fingers enlarge the bag', async ({ page }) => {
    await page.goto('/bag');
    await expect(getButton(page, 'View menu')).toBeVisible();
    const screen = await page.context().newCDPSession(page);
    const touch = (type: 'touchStart' | 'touchMove', distance: number) =>
      screen.send('Input.dispatchTouchEvent', {
        type,
        touchPoints: [-distance, distance].map((x, id) => ({ id, x: 195 + x, y: 400 })),
      });
    await touch('touchStart', 20);
    for (let distance = 30; distance < 150; distance += 10) await touch('touchMove', distance);
    await expect.poll(() => page.evaluate(() => window.visualViewport?.scale)).toBeGreaterThan(2);
  });
});
