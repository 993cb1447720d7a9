import { act, renderHook } from '@testing-library/react';

import { loadStoreReview } from '@/device/loadStoreReview';
import { setStoredText, storage } from '@/device/storage/storage';
import { TelemetryProvider } from '@/domain/telemetry/telemetry';
import { readSentEvents } from '@/services/outside/sentEvents';

import { useInAppReview, useLocalOrderHistory } from './useInAppReview';

jest.mock('@/device/loadStoreReview', () => ({ loadStoreReview: jest.fn() }));

const requestReview = jest.fn();

function useOrdering() {
  return { ...useLocalOrderHistory(), askForReview: useInAppReview() };
}

const start = () => renderHook(useOrdering, { wrapper: TelemetryProvider }).result;
const orders = (count: number) => Array.from({ length: count }, (_, index) => ({ orderId: `${index + 10}` }));

beforeEach(() => {
  storage.clearAll();
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(loadStoreReview).mockResolvedValue({ isAvailableAsync: async () => true, requestReview } as never);
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.clearAllMocks();
});

it.each([
  ['the first', orders(0), { orderCount: 1, incorrectOrderCount: true, hasLowRatingOrder: false }],
  ['the third', orders(2), { requestedInAppReview: true }],
  ['the fourth', orders(3), { orderCount: 4, incorrectOrderCount: true, hasLowRatingOrder: false }],
  [
    'the sixth after a bad one',
    [...orders(4), { orderId: '50', hasLowRating: true }],
    { orderCount: 6, incorrectOrderCount: false, hasLowRatingOrder: true },
  ],
  ['the twelfth', orders(11), { requestedInAppReview: true }],
  ['the thirteenth', orders(12), { orderCount: 13, incorrectOrderCount: true, hasLowRatingOrder: false }],
])('after %s order on this device', async (_, history, payload) => {
  setStoredText('local_order_history', JSON.stringify(history));
  const ordering = start();
  await act(async () => {
    ordering.current.addToLocalOrderHistory({ orderId: '99' });
    ordering.current.askForReview();
  });
  expect(readSentEvents().at(-1)?.details).toEqual(['in_app_review', payload]);
  expect(requestReview).toHaveBeenCalledTimes('requestedInAppReview' in payload ? 1 : 0);
});

it.each([
  [undefined, { missingNativeModule: true }],
  [{ isAvailableAsync: async () => false, requestReview }, { missingOsSupport: true }],
])('reports what is missing for a prompt', async (storeReview, payload) => {
  jest.mocked(loadStoreReview).mockResolvedValue(storeReview as never);
  setStoredText('local_order_history', JSON.stringify(orders(2)));
  const ordering = start();
  await act(async () => ordering.current.askForReview());
  expect(readSentEvents().at(-1)?.details).toEqual(['in_app_review', payload]);
  expect(requestReview).not.toHaveBeenCalled();
});

it('keeps the orders and ratings that several screens write', () => {
  const [checkout, survey] = [start(), start()];
  act(() => {
    checkout.current.addToLocalOrderHistory({ orderId: '9' });
    survey.current.addToLocalOrderHistory({ orderId: '10' });
    survey.current.updateLocalOrderHistory({ orderId: '9', hasLowRating: true });
    checkout.current.updateLocalOrderHistory({ orderId: '10', hasLowRating: false });
    checkout.current.updateLocalOrderHistory({ orderId: 'unknown', hasLowRating: true });
  });
  const history = [
    { orderId: '10', hasLowRating: false },
    { orderId: '9', hasLowRating: true },
  ];
  expect([checkout.current.orderHistory, survey.current.orderHistory]).toEqual([history, history]);
});

it('keeps twelve orders, and begins anew when it cannot read them', () => {
  setStoredText('local_order_history', JSON.stringify(orders(12)));
  const ordering = start();
  act(() => ordering.current.addToLocalOrderHistory({ orderId: '99' }));
  expect(ordering.current.orderHistory.map(({ orderId }) => orderId)).toEqual([
    ...orders(12)
      .map(({ orderId }) => orderId)
      .slice(1),
    '99',
  ]);
  act(() => setStoredText('local_order_history', 'no JSON'));
  expect(ordering.current.orderHistory).toEqual([]);
  act(() => ordering.current.addToLocalOrderHistory({ orderId: '99' }));
  expect(ordering.current.orderHistory).toEqual([{ orderId: '99' }]);
});
