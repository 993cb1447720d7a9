/*
 * Checks the order status texts against a frozen clock by comparing finished English sentences.
 * One table runs the title, the details and the progress steps of the same order in a single
 * render, so a change to one that no longer fits the others shows up. Separate cases cover
 * midnight passing, the restaurant's own clock and a handover preference that the types don't
 * know. The hooks need react-intl's context, so each render goes through the same provider
 * wrapper.
 */
import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { IntlProvider } from 'react-intl';

import type { FlattenedOrderStatuses } from '@/order-api/schemaTypes.generated';

import { usePreferencesText } from '../OrderStatusAddress';
import { useOrderStatusDetails, useOrderStatusTitle, useProgressNodes } from './orderStatusTexts';

// Months count from 0 here, so this is noon on 7 May 2024 in the device's zone. The words "today"
// and "tomorrow" in the expected texts depend on it.
beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 4, 7, 12) }));
afterEach(() => jest.useRealTimers());

const pickup = { orderType: 'pickup', isTrackable: true, wantedTime: '2024-05-07T12:35:00', locationName: 'Soho' };
/**
 * Both times are present, and the expected 6:45pm-6:55pm comes from the estimate of 18:42, not
 * from the wanted 12:35. The offset in the string must not shift the hour.
 */
const delivery = {
  ...pickup,
  orderType: 'delivery',
  estimatedDeliveryTime: '2024-05-07 18:42:00 -0400',
};
const outpost = { ...pickup, orderType: 'outpost' };
const refund = /^We're so sorry we had to cancel your order/;

const inApp = {
  wrapper: (props: PropsWithChildren) => <IntlProvider locale="en-US" defaultLocale="en-US" {...props} />,
};

// The last column counts completed steps. It is 0 for a failed order, whose status has no place in
// the progression, and for an in-store order, which has no steps.
it.each<
  [facts: object, status: FlattenedOrderStatuses | undefined, title: string, details: string | RegExp, done: number]
>([
  [pickup, 'received', 'Order received', 'Scheduled pickup time at Soho is today at 12:35pm', 1],
  [pickup, undefined, 'Pickup order', 'Scheduled pickup time at Soho is today at 12:35pm', 0],
  [{ ...pickup, isTrackable: false }, 'preparing', 'Pickup order', 'Your pickup order is awaiting preparation.', 2],
  [
    { ...pickup, isPast: true, wantedTime: '2024-05-06T12:35:00' },
    'completed',
    'Order completed',
    'Your order was completed 5/6, May 6 at 12:35pm',
    3,
  ],
  [delivery, 'readyForCourier', 'Order ready for courier', 'Estimated delivery is today 6:45pm-6:55pm', 3],
  [{ ...delivery, isPast: true }, 'failed', 'Order canceled', refund, 0],
  // An outpost has no step for this status, so the steps before it stay completed.
  [outpost, 'readyForCourier', 'Outpost order', 'Your outpost order is awaiting delivery.', 1],
  [outpost, 'delivering', 'Order out for delivery', 'Estimated delivery today between 12:35pm-12:45pm', 2],
  [{ ...pickup, orderType: 'in-store' }, 'failed', 'Order completed', 'Your order was completed today at 12:35pm', 0],
])('tells how %j, %s is getting on', (facts, orderStatus, title, details, done) => {
  const order: Parameters<typeof useOrderStatusDetails>[0] = { ...facts, orderStatus };
  const read = () => ({
    title: useOrderStatusTitle(order),
    details: useOrderStatusDetails(order),
    done: useProgressNodes(order.orderType, orderStatus).filter(({ completed }) => completed).length,
  });
  const { result } = renderHook(read, inApp);
  expect(result.current).toEqual({
    title,
    details: details instanceof RegExp ? expect.stringMatching(details) : details,
    done,
  });
});

it('turns tomorrow into today on a page that stays open', () => {
  const order = { ...pickup, orderStatus: 'received', wantedTime: '2024-05-08T12:35:00' } as const;
  const { result } = renderHook(() => useOrderStatusDetails(order), inApp);
  expect(result.current).toBe('Scheduled pickup time at Soho is tomorrow at 12:35pm');
  // 13 hours after noon is 1:00 on 8 May, the day of the order. Inside act, React applies the
  // updates that the timers cause before the text is read again.
  act(() => jest.advanceTimersByTime(13 * 60 * 60_000));
  expect(result.current).toBe('Scheduled pickup time at Soho is today at 12:35pm');
});

it('names the day by the restaurant’s clock', () => {
  // In UTC this instant is already 01:00 on 8 May, but at an offset of -4 it is still 7 May, so
  // 21:20 is today.
  jest.setSystemTime(new Date('2024-05-07T21:00:00-04:00'));
  const order = { ...pickup, orderStatus: 'received', wantedTime: '2024-05-07T21:20:00', utcOffset: -4 } as const;
  const { result } = renderHook(() => useOrderStatusDetails(order), inApp);
  expect(result.current).toBe('Scheduled pickup time at Soho is today at 9:20pm');
});

it('has words for a way of handing over that only a newer app knows', () => {
  // The cast lets a value through that the type forbids, as a newer server could send it.
  const { result } = renderHook(() => usePreferencesText('ROBOT' as never), inApp);
  expect(result.current).toBe('Leave at door');
});
