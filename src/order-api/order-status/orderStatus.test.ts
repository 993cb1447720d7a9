import { addMinutes } from 'date-fns/addMinutes';
import { format } from 'date-fns/format';

import type { FlattenedOrderStatuses } from '../schemaTypes.generated';
import {
  checkIfExpiredOrder,
  checkIfLateOrder,
  checkIfPastOrder,
  getEnhancedOrderStatus,
  getOrderTime,
  getOrderType,
  overwriteOrderStatus,
} from './orderStatus';

const now = new Date(2025, 2, 5, 12, 30);

beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => jest.useRealTimers());

/** An order's time as the API writes it: the restaurant's time, with an offset that is meaningless. */
function minutesAgo(minutes: number): string {
  return `${format(addMinutes(now, -minutes), "yyyy-MM-dd'T'HH:mm:ss")}-09:00`;
}

it.each<[status: FlattenedOrderStatuses | null, minutes: number, late: boolean, past: boolean, shown: string | null]>([
  ['preparing', 10, false, false, 'preparing'],
  ['preparing', 10 + 1 / 60, true, false, 'preparing'],
  ['delivering', 180, true, false, 'delivering'],
  ['delivering', 181, false, false, 'completed'],
  ['completed', 59, false, false, 'completed'],
  ['completed', 61, false, true, 'completed'],
  ['failed', 9999, false, false, 'failed'],
  [null, 61, false, false, null],
  [null, 181, false, false, 'completed'],
  ['received', -15, false, false, 'received'],
])('judges an order that is %s %d minutes after its time', (flattenedOrderStatus, minutes, late, past, shown) => {
  const status = { flattenedOrderStatus, order: { wantedTime: minutesAgo(minutes) } };
  expect([checkIfLateOrder(status), checkIfPastOrder(status), overwriteOrderStatus(status)]).toEqual([
    late,
    past,
    shown,
  ]);
});

it.each([
  [undefined, 72 * 60, false],
  [undefined, 72 * 60 + 1, true],
  [3, 181, true],
  [3, 179, false],
])('closes the window of %s hours', (hoursInThePast, minutes, expired) => {
  expect(checkIfExpiredOrder({ order: { wantedTime: minutesAgo(minutes) }, hoursInThePast })).toBe(expired);
});

it('never takes an order without a readable time for old', () => {
  jest.spyOn(console, 'error').mockImplementation();
  for (const order of [null, {}, { wantedTime: 'soon' }]) {
    const status = { flattenedOrderStatus: 'delivering', order } as const;
    expect([checkIfLateOrder(status), checkIfExpiredOrder({ order }), overwriteOrderStatus(status)]).toEqual([
      false,
      false,
      'delivering',
    ]);
  }
});

it.each([
  ['2025-03-05 12:30:00 -0500', '2025-03-05T12:30:00.000-05:00'],
  ['2025-03-05 12:30:00', '2025-03-05 12:30:00'],
  ['2025-13-45 12:30:00 -0500', '2025-13-45 12:30:00 -0500'],
  ['', '2025-03-05T11:00:00'],
  [null, '2025-03-05T11:00:00'],
])('takes the time of a delivery estimated for %j', (estimatedDeliveryTime, time) => {
  expect(getOrderTime({ wantedTime: '2025-03-05T11:00:00', deliveryOrderDetail: { estimatedDeliveryTime } })).toBe(
    time,
  );
});

it('counts a delivery with the offset of its estimate, wherever the phone is', () => {
  const order = { deliveryOrderDetail: { estimatedDeliveryTime: '2025-03-05 09:00:00 -0800' } };
  const minutesLate = (minutes: number) =>
    checkIfLateOrder({ order, flattenedOrderStatus: 'delivering', now: Date.UTC(2025, 2, 5, 17, minutes, 1) });
  expect([9, 10, 300].map(minutesLate)).toEqual([false, true, true]);
});

it('counts other times on the restaurant’s clock, if that is known', () => {
  // At half past twelve on the phone, it is half past eight at the restaurant.
  const utcOffset = -now.getTimezoneOffset() / 60 - 4;
  const checkIfLate = (minutes: number) => {
    const order = { wantedTime: minutesAgo(4 * 60 + minutes), restaurant: { utcOffset } };
    return checkIfLateOrder({ order, flattenedOrderStatus: 'received' });
  };
  expect([-120, 9, 11].map(checkIfLate)).toEqual([false, false, true]);
});

it.each([
  [{ hasCart: true, isLate: true }, 'pending'],
  [{ isLate: true, isPendingFeedback: true, isPast: true }, 'lateOrder'],
  [{ isPendingFeedback: true, isPast: true, orderStatus: 'completed' }, 'feedback'],
  [{ isPendingFeedback: true, orderStatus: 'completed' }, 'completed'],
  [{ orderStatus: 'preparing', isTrackable: true }, 'preparing'],
  [{ orderStatus: 'preparing' }, 'noTrackingData'],
  [{}, 'failed'],
] as const)('folds %j into one word', (facts, word) => {
  expect(getEnhancedOrderStatus(facts)).toBe(word);
});

it.each([
  [{ orderType: 'DELIVERY', restaurant: { isOutpost: true } }, 'outpost'],
  [{ orderType: 'DELIVERY', restaurant: { isOutpost: false } }, 'delivery'],
  [{}, 'pickup'],
  [null, 'pickup'],
] as const)('names the channel of %j', (order, channel) => {
  expect(getOrderType(order)).toBe(channel);
});
