/**
 * The whole app on React Native, against a sandbox of its own. It finds what breaks on phones alone: crashes, what only
 * browsers can do, text outside of `Text`. Details belong into unit tests and into the journeys in `e2e`.
 *
 * For a new screen add its address and something that it shows to the table. For a feature add its main road, from the
 * first press to the last: with `open`, `press` and `see`, and `signIn` before them if it takes a customer. Should a
 * native module have to answer something, tell it in `setup/nativeModules.js`.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { open, press, see, signIn } from './phone';

it.each([
  ['/', 'Order now'],
  ['/locations', 'Gramercy'],
  ['/hudson-square/menu', 'Orchard Frost'],
  ['/join-or-sign-in', 'Sign in or create an account'],
])('opens %s', async (address, text) => {
  await open(address);
  await see(text);
});

it('leads from the first screen to the menu of a restaurant', async () => {
  await open('/');
  await press('link', 'Order now');
  await press('button', 'Location result for Gramercy');
  await see('Orchard Frost');
});

it('signs in up to the code', async () => {
  await open('/join-or-sign-in');
  const page = await screen.findByTestId('azure-auth-frame');
  const url = `http://localhost:${process.env.SANDBOX_PORT}/identity/embedded`;
  for (const message of ['EMAIL_ADDRESS_LOADED', 'LOG_IN', 'VERIFICATION_CODE_LOADED']) {
    const data = JSON.stringify({ type: message, email: 'regular@example.com' });
    await act(async () => fireEvent(page, 'message', { nativeEvent: { url, data } }));
  }
  await see('Resend');
});

it("shows a customer's delivery menu", async () => {
  await signIn();
  await open('/delivery/2001/menu');
  await see('Orchard Frost');
});

it('signs out from the account menu', async () => {
  await signIn();
  await open('/account/menu');
  await see('June');
  await press('link', 'Sign out');
  const page = await screen.findByTestId('azure-auth-sign-out-frame');
  const url = `http://localhost:${process.env.SANDBOX_PORT}/identity/sign-out`;
  await act(async () =>
    fireEvent(page, 'message', { nativeEvent: { url, data: JSON.stringify({ type: 'LOGOUT_SUCCESS' }) } }),
  );
  await see('Join or sign in');
});

it('puts a dish together and into the bag', async () => {
  await open('/hudson-square/copper-kettle-101');
  await press('button', 'Add Avocado');
  await see('$18.20');
  await press('button', /^Continue/);
  await press('radio', 'Select dressing mixed in');
  await see('Heavy');
  await press('button', /^Add to bag/);
  await waitFor(() => expect(screen.queryByText('Dressing details')).toBeNull(), { timeout: 20_000 });
});

it('shows how an order is getting on, and has a dish of it again', async () => {
  await signIn();
  await open('/order-status/60024');
  await see('Order completed');
  await see('Delivery location');
  await press('button', 'Adds line item to bag');
  await see('1x Copper Kettle added to your bag!');
});

it('adds an extra on the way to the bag', async () => {
  await open('/hudson-square/menu?category=sides');
  await press('button', 'Add 1 Blistered Broccoli to your bag');
  await press('button', /^View bag/);
  await see('Anything else?');
  await press('button', 'Continue to bag');
  await see('Complete your order + earn');
});

it('pays for the bag with a new card', async () => {
  await signIn();
  await open('/hudson-square/menu?category=sides');
  await press('button', 'Add 1 Blistered Broccoli to your bag');
  await press('button', /^View bag/);
  await press('button', 'Continue to bag');
  await press('button', 'Continue to checkout');
  await press('button', 'Select payment option');
  await press('button', 'New card');
  const card = { 'Card number': '4242424242424242', 'Expires (MM / YY)': '1230', 'Security code': '123' };
  for (const [label, text] of Object.entries(card)) {
    await fireEvent.changeText(await screen.findByLabelText(label), text);
  }
  await press('button', 'Use this card');
  await see('Visa 4242');
  await press('button', 'Place order');
  await see('Placing your order now');
  await see('Order now');
});

it('takes on an offer among the rewards', async () => {
  await signIn();
  await open('/rewards');
  await see('Hi June, you have');
  await press('button', 'Start');
  await see('0 of 3 orders');
  await press('button', 'View history');
  await see('Offer completion');
});

it('rates the last order', async () => {
  await signIn();
  await open('/');
  await press('button', 'Rate order');
  await press('radio', /^Rate as 5/);
  await see('Perfection');
  await press('button', 'Great taste');
  await press('button', 'Submit');
  await see(/^Thank you! Your feedback means a lot/);
});

it('gives a gift card, whose link fills an account', async () => {
  await signIn();
  await open('/gift');
  await press('button', /bouquet/);
  await fireEvent.changeText(await screen.findByLabelText('Who’s this gift for?'), 'Theo');
  await press('button', 'Buy now');
  await see('Thank you for your order!');
  await see('$25 gift card to Theo');
  await see('Send gift');

  await open('/add-gift-card');
  const card = { 'Gift card number': '7000 5000 1111 2222', 'Registration code': '1234' };
  for (const [label, text] of Object.entries(card)) {
    await fireEvent.changeText(await screen.findByLabelText(label), text);
  }
  await press('button', 'Redeem gift card');
  await see('$50.00');
});

it('has a dish from before again, and finds the order that it came from', async () => {
  await signIn();
  await open('/reorder-tab');
  await press('button', 'Add Copper Kettle to bag');
  await press('button', /^View bag, 1/);
  await see('Anything else?');
  await open('/account/orders');
  await press('button', 'Open the 60024 order status screen.');
  await see('Order completed');
});

it.each([
  ['/account/addresses', 'Studio'],
  ['/account/credit-and-promo-codes', 'Available credit'],
  ['/account/dietary-restrictions', 'Confirm preferences'],
  ['/account/payment-and-gift-cards', 'Your cards'],
  ['/credit/add', 'Enter promo code'],
])("opens the customer's %s", async (address, text) => {
  await signIn();
  await open(address);
  await see(text);
});

it('leads from the account menu to the form that changes a name', async () => {
  await signIn();
  await open('/account/menu');
  await press('link', 'Account info');
  await see('Delete account');
  await fireEvent.changeText(await screen.findByDisplayValue('June'), 'Juno');
  await press('button', 'Save');
  await waitFor(() => expect(screen.getByRole('button', { name: 'Save' })).toBeDisabled(), { timeout: 20_000 });
  expect(screen.getByDisplayValue('Juno')).toBeTruthy();
});
