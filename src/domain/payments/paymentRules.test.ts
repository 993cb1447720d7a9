import { setStoredText, storage } from '@/device/storage/storage';

import {
  fallbackToSavedPaymentMethod,
  findPaymentMethod,
  hideVendorSecrets,
  removeEndingIn,
  type SavedCard,
} from './paymentRules';
import {
  clearLocalStorageOrderId,
  getLocalStorageOrderId,
  getOrderPaymentStateConfig,
  OrderTypeValues,
  parsePendingPayment,
  storePendingPaymentInfo,
} from './pendingPayment';

const card = (id: string, changes: Partial<SavedCard> = {}): SavedCard => ({
  id,
  description: `Visa ending in ${id}`,
  nickname: null,
  isDefault: false,
  cardType: 'VISA',
  expirationState: 'OK',
  ...changes,
});

const unsupported = card('3', { cardType: 'UNSUPPORTED', isDefault: true });

it.each([
  [[], undefined],
  [[card('1'), card('2')], '1'],
  [[card('1'), card('2', { isDefault: true })], '2'],
  [[card('1'), unsupported], undefined],
])('charges a saved card only if the app can name it', (cards, id) => {
  expect(fallbackToSavedPaymentMethod(cards)?.id).toBe(id);
});

it.each([
  [{ total: 900, selectedPaymentMethod: 'Apple Pay', paymentMethods: [card('1')] }, 'Apple Pay'],
  [{ total: 900, selectedPaymentMethod: '', paymentMethods: [card('1')] }, '1'],
  [{ total: 900, selectedPaymentMethod: '', paymentMethods: [] }, undefined],
  [{ total: 0, selectedPaymentMethod: '', paymentMethods: [] }, 'NO_PAYMENT_METHOD_NEEDED'],
])('knows whether an order can be paid', (checkout, method) => {
  expect(findPaymentMethod(checkout)).toBe(method);
});

it('hides secrets of the vendor in texts and logs', () => {
  expect(hideVendorSecrets('Your card was declined.', '-')).toBe('Your card was declined.');
  for (const secret of ['cus_1', 'ek_live_1', 'cuss_secret_1', 'pk_live_1', 'pi_1_secret_2']) {
    expect(hideVendorSecrets(`No such thing: ${secret}`, '-')).toBe('-');
  }
});

it('shortens the name of a card', () => {
  expect(removeEndingIn('Visa ending in 4242')).toBe('Visa 4242');
  expect(removeEndingIn(undefined)).toBe('');
});

const nothing = { orderId: '', orderType: OrderTypeValues.TureenOrder };

it.each([
  [null, nothing],
  ['12', { ...nothing, orderId: '12' }],
  [
    '{"orderId":"7","orderType":"giftcard:order","giftCardAssetId":"a"}',
    { orderId: '7', orderType: 'giftcard:order', giftCardAssetId: 'a' },
  ],
  ['{"orderId":7}', nothing],
  ['{', nothing],
])('reads the payment that was under way from %s', (text, pending) => {
  expect(parsePendingPayment(text)).toEqual(pending);
});

describe('a payment under way', () => {
  const { TureenOrder, GiftCardOrder } = OrderTypeValues;
  const read = () => [TureenOrder, GiftCardOrder].map((type) => getLocalStorageOrderId(type).orderId);
  beforeEach(() => storage.clearAll());

  it('is kept for each kind of order, until that order has ended', () => {
    storePendingPaymentInfo('9', TureenOrder);
    storePendingPaymentInfo('9', GiftCardOrder, 'a');
    clearLocalStorageOrderId('8');
    expect(read()).toEqual(['9', '9']);
    clearLocalStorageOrderId('9', GiftCardOrder);
    expect(read()).toEqual(['9', '']);
    clearLocalStorageOrderId('9');
    expect(read()).toEqual(['', '']);
  });

  it.each([
    [TureenOrder, ['9', '']],
    [GiftCardOrder, ['', '9']],
  ])('is found where earlier versions kept it: %s', (orderType, found) => {
    setStoredText('order-payment-state', JSON.stringify({ orderId: '9', orderType }));
    expect(read()).toEqual(found);
    clearLocalStorageOrderId('9', orderType);
    expect(read()).toEqual(['', '']);
  });
});

it('reads the times for following a payment from a flag with any content', () => {
  expect(
    getOrderPaymentStateConfig({ pollingInterval: '5000', expirationTolerance: 0, delayedTolerance: 'long' }),
  ).toEqual({
    paymentStatePollingInterval: 5_000,
    paymentStateExpirationTolerance: 120_000,
    paymentStateDelayedTolerance: 12_000,
  });
});
