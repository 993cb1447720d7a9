import { act, renderHook } from '@testing-library/react';
import { AppState, Linking } from 'react-native';

import { storage } from '@/device/storage/storage';
import { CartProviders } from '@/domain/cart/testing/CartProviders';
import { openSandboxApi } from '@/domain/cart/testing/openSandboxApi';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { paymentVendor } from '@/services/payments/stand-in/standInVendor';

import {
  clearLocalStorageOrderId,
  OrderTypeValues,
  type SentGiftCard,
  setFailureAlreadyShown,
  storePendingPaymentInfo,
  storeSentGiftCard,
  storeSubmittedOrder,
} from './pendingPayment';
import { useInitialOrderPaymentState, useReturnToOtherBrowser, useStripeDeepLink } from './useInitialOrderPaymentState';

const mockNavigate = jest.fn();
jest.mock('expo-router', () => ({
  useRouter: () => ({ navigate: mockNavigate }),
  usePathname: () => globalThis.location.pathname,
}));
const mockRedirect = jest.fn();
jest.mock('@/domain/navigation/useRedirectAfterAuthStateChange', () => ({
  ...jest.requireActual('@/domain/navigation/useRedirectAfterAuthStateChange'),
  useRedirectAfterAuthStateChange: () => mockRedirect,
}));
let mockIsLoggedIn = true;
jest.mock('@/domain/session/authState', () => ({
  ...jest.requireActual('@/domain/session/authState'),
  useIsLoggedIn: () => mockIsLoggedIn,
  useCustomerData: () => ({ id: 'june' }),
}));

jest.mock('@/services/payments/loadPaymentVendor', () => ({
  loadPaymentVendor: async () => jest.requireActual('@/services/payments/stand-in/standInVendor').paymentVendor,
}));

const minutesAgo = (minutes: number) => String(Date.now() - minutes * 60_000);

function startPaying(minutes: number) {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Number(minutesAgo(minutes)));
  storePendingPaymentInfo('9', OrderTypeValues.TureenOrder);
  clock.mockRestore();
}

/** Starts the app with a payment under way, and brings it back to the front twice. */
async function comeBack(status: string, updatedAt: string, meanwhile = () => {}) {
  const state = { __typename: 'OrderPaymentState', id: 'p', paymentIntentId: 'i', status, error: null, updatedAt };
  const { names } = fakeOrderApi({
    OrderPaymentState: async () => {
      meanwhile();
      return { data: { orderPaymentState: state } };
    },
  });
  const listen = jest.spyOn(AppState, 'addEventListener');
  renderHook(useInitialOrderPaymentState, { wrapper: CartProviders });
  for (const next of ['background', 'active', 'background', 'active'] as const) {
    await act(async () => {
      jest.spyOn(AppState, 'currentState', 'get').mockReturnValue(next);
      for (const [, tell] of listen.mock.calls) tell(next);
      await new Promise((resolve) => setTimeout(resolve, 20));
    });
  }
  return names().filter((name) => name === 'OrderPaymentState').length;
}

beforeEach(() => {
  mockNavigate.mockClear();
  mockRedirect.mockClear();
  storage.clearAll();
  storePendingPaymentInfo('9', OrderTypeValues.TureenOrder);
});

it.each([
  ['Created', 1, ['/bag']],
  ['Created', 10, []],
  ['Fulfilled', 10, ['/bag']],
  ['Failed', 10, ['/bag']],
  ['Released', 0, []],
])('opens the screen of a payment that is %s since %i minutes, once', async (status, minutes, screens) => {
  startPaying(minutes);
  expect(await comeBack(status, minutesAgo(minutes))).toBe(3);
  expect(mockNavigate.mock.calls.flat()).toEqual(screens);
});

it('opens the screen of a payment that only looks old, because the clock of the phone is ahead', async () => {
  startPaying(1);
  await comeBack('Created', minutesAgo(10));
  expect(mockNavigate.mock.calls).toEqual([['/bag']]);
});

it('leads to the checkout of a gift card, after the bag', async () => {
  storePendingPaymentInfo('8', OrderTypeValues.GiftCardOrder, 'a/1');
  await comeBack('Fulfilled', minutesAgo(1));
  expect(mockNavigate.mock.calls).toEqual([['/bag']]);
  clearLocalStorageOrderId('9');
  await comeBack('Fulfilled', minutesAgo(1));
  expect(mockNavigate.mock.calls).toEqual([['/bag'], ['/gift/checkout/a%2F1']]);
});

it.each<[string, Partial<SentGiftCard>, string[]]>([
  ['June’s', {}, ['/gift/checkout/heart']],
  ['June’s, of which she has heard', { isTold: true }, []],
  ['Theo’s', { customerId: 'theo' }, []],
])('leads once to the checkout of a gift card that was sent before the session ended: %s', async (_, note, screens) => {
  clearLocalStorageOrderId('9');
  const card = { assetId: 'heart', balance: 2500, recipientName: 'Ada', sentAt: 0, orderIdsBefore: [] };
  storeSentGiftCard({ ...card, customerId: 'june', ...note });
  await comeBack('Fulfilled', minutesAgo(1));
  expect(mockNavigate.mock.calls.flat()).toEqual(screens);
});

it('opens nothing for a payment that has ended, or whose failure the guest has seen', async () => {
  await comeBack('Fulfilled', minutesAgo(1), () => clearLocalStorageOrderId('9'));
  storePendingPaymentInfo('9', OrderTypeValues.TureenOrder);
  setFailureAlreadyShown('i');
  await comeBack('Failed', minutesAgo(1));
  expect(mockNavigate).not.toHaveBeenCalled();
});

it.each([
  ['june', [['/bag']]],
  ['theo', []],
])('leads nobody but its customer to an order of %s that may still come', async (customerId, screens) => {
  storeSubmittedOrder('9', customerId);
  await comeBack('Released', minutesAgo(1));
  expect(mockNavigate.mock.calls).toEqual(screens);
});

const paid = '?payment_intent=i&redirect_status=succeeded';
const declined = '?payment_intent=i&redirect_status=failed';

it.each([
  ['a guest', `/bag${paid}`, ['/join-or-sign-in?redirect=%2F']],
  ['a guest', `/bag${declined}`, ['/join-or-sign-in?redirect=%2Fbag']],
  ['a guest', `/gift/checkout/heart${paid}`, ['/join-or-sign-in?redirect=%2Faccount%2Fgift-cards']],
  ['a customer', `/bag${paid}`, ['/']],
  ['a customer', `/bag${declined}`, []],
  ['a customer', `/gift/checkout/heart${paid}`, ['/account/gift-cards']],
  ['a customer', '/bag', []],
  ['a customer with the next lunch', `/bag${paid}`, []],
  ['a customer who began to pay here', `/bag${paid}`, []],
])('leads %s, who starts the app at %s, to %j', async (who, url, screens) => {
  if (!who.endsWith('here')) clearLocalStorageOrderId('9');
  mockIsLoggedIn = who !== 'a guest';
  window.history.replaceState(null, '', url);
  const { sandbox } = openSandboxApi();
  if (who.endsWith('lunch')) await sandbox.addDish('north-pier-101');
  renderHook(useReturnToOtherBrowser, { wrapper: CartProviders });
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(mockRedirect.mock.calls.flat()).toEqual(screens);
});

it('tells the vendor when a guest comes back from paying outside the app, and of no other link', async () => {
  const takeReturnUrl = jest.spyOn(paymentVendor, 'takeReturnUrl');
  const listen = jest.spyOn(Linking, 'addEventListener');
  renderHook(useStripeDeepLink);
  const back = `ostrel-order://bag${paid}`;
  await act(async () => {
    for (const url of ['ostrel-order://bag', back]) listen.mock.calls[0]?.[1]({ url });
  });
  expect(takeReturnUrl.mock.calls).toEqual([[back]]);
});
