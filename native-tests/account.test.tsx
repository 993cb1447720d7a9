import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { setStoredText } from '@/device/storage/storage';

import { tellSandbox } from '../e2e/sandbox';
import { open, press, see, signIn } from './phone';

it('takes on an offer among the rewards', async () => {
  await signIn();
  await open('/rewards');
  await see('Hi June, you have');
  await press('button', 'Start');
  await see('0 of 3 orders');
  await press('button', 'Open points history screen');
  await see('Offer completion');
});

it('gives a gift card, whose link fills an account', async () => {
  await signIn();
  await open('/gift');
  await press('button', /bouquet/);
  await fireEvent.changeText(await screen.findByLabelText('Who’s this gift for?'), 'Theo');
  await tellSandbox({ rule: { operation: 'SubmitGiftCardOrderUsingPaymentMethod', delayMs: 2000 } });
  await press('button', 'Buy now');
  // No way leads out during the payment. Two guards of the same way out would call each other without an end.
  await press('tab', 'Gift');
  await see('Thank you for your order!');
  expect(String(jest.mocked(console.error).mock.calls)).not.toContain('Maximum update depth exceeded');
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

it.each([
  ['/account/addresses', 'Studio'],
  ['/account/credit-and-promo-codes', 'Available credit'],
  ['/account/dietary-restrictions', 'Confirm preferences'],
  ['/account/payment-and-gift-cards', 'Your cards'],
  ['/credit/add', 'Enter promo code'],
  ['/scan-at-checkout', 'Everyday'],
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
  await waitFor(() => expect(screen.getByRole('button', { name: 'Save' })).toBeDisabled());
  expect(screen.getByDisplayValue('Juno')).toBeTruthy();
});

it("keeps the chat's cookies out of the shared store, from which iPhones would bring deleted ones back", async () => {
  setStoredText('FEATURE_FLAG_OVERRIDES', JSON.stringify({ 'permanent-sierra-enabled': true }));
  await open('/chat');
  expect(await screen.findByTestId('sierra')).not.toHaveProp('sharedCookiesEnabled', true);
});
