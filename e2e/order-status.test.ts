import type { Page } from 'playwright/test';

import { tellSandbox } from './sandbox.ts';
import { expect, test } from './test.ts';
import { findUnderFinger, holdBack, signIn } from './visitor.ts';

const add = 'mutation ($input: AddLineItemToCartInput!) { addLineItemToCart(input: $input) { __typename } }';
const submit = `mutation ($input: SubmitOrderUsingPaymentMethodInput!) {
  submitOrderUsingPaymentMethod(input: $input) { __typename }
}`;
const dish = { productId: 'north-pier-101', quantity: 1, additions: [], removals: [], substitutions: [] };
const home = { addressId: '2001', vendor: 'Bluebird Couriers', vendorRestaurantId: 'bluebird-101', tip: 0 };
const checkout = { paymentMethodId: '3001', pickupTip: 0, useCredit: false, includeUtensils: false };

/** June orders a salad for a quarter past twelve. */
async function order(page: Page, deliveryOrderDetails?: typeof home): Promise<string> {
  await page.clock.install({ time: new Date('2026-03-04T12:00:00-05:00') });
  const ask = await signIn(page);
  await ask(add, { input: { ...dish, mixedDressingDetails: [], deliveryOrderDetails } });
  const orderId = (await ask('{ cart { id } }')).cart.id;
  const wantedTime = '2026-03-04T12:15:00';
  await ask(submit, { input: { ...checkout, orderId, wantedTime, shouldTrackPurchase: false } });
  return orderId;
}

/** Moves the kitchen's clock and the browser's forward together. */
async function wait(page: Page, minutes: number): Promise<void> {
  await tellSandbox({ advanceMinutes: minutes });
  await page.clock.fastForward(minutes * 60_000);
}

const see = (page: Page, title: string) => expect(page.getByRole('heading', { name: title, level: 1 })).toBeVisible();

test('a press for help does not cancel the order', async ({ page }) => {
  const orderId = await order(page);
  const letGo = await holdBack(page, 'CanCancelOrderV2');
  await page.goto(`/order-status/${orderId}`);
  const help = page.getByRole('button', { name: 'Contact us' });
  await help.scrollIntoViewIfNeeded();
  const { reached } = await findUnderFinger(help, 'Cancel order');
  letGo();
  expect(await reached).toBeNull();
});

test('a delivery is followed to the door, and then there is something else to do', async ({ page }) => {
  const orderId = await order(page, home);
  await page.goto(`/order-status/${orderId}`);
  await see(page, 'Order received');
  await wait(page, 10);
  await see(page, 'Preparing order');
  await wait(page, 10);
  await see(page, 'Order out for delivery');
  await expect(page.getByText('Robin is on the way with your order.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Contact courier' })).toBeVisible();

  await wait(page, 15);
  await see(page, 'Order completed');
  await expect(page.getByRole('button', { name: 'Contact courier' })).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Reorder' })).toHaveCount(0);
  await wait(page, 60);
  await expect(page.getByRole('button', { name: 'Rate order' })).toBeVisible();
  await page.getByRole('button', { name: 'Reorder' }).click();
  await expect(page.getByRole('heading', { name: 'Confirm delivery location' })).toBeVisible();
});

test('an order is called off while the kitchen has not begun', async ({ page }) => {
  const orderId = await order(page);
  await page.goto(`/order-status/${orderId}`);
  await page.getByRole('button', { name: 'Cancel order' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Cancel order' }).click();
  await expect(page.getByText(/^Your order has been successfully canceled/)).toBeVisible();
  await see(page, 'Order canceled');
  await expect(page.getByRole('button', { name: 'Cancel order' })).toHaveCount(0);
  // The second half of a double press must not reach "Contact us", which leads out of the app.
  await expect(page.getByRole('main').last()).toBeFocused();
});
