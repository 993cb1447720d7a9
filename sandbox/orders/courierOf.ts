/*
 * Works out where the courier of a delivered order is from the share of the ride's time that has
 * passed, or gives null without a delivery or an arrival time.
 */
import type { PlacedOrder } from './order.ts';
import { arrivalOf } from './progressOf.ts';

/** The courier rides in a straight line. */
export function courierOf({ restaurant, delivery, placement }: PlacedOrder, left: Date, now: Date) {
  const arrival = arrivalOf(placement);
  if (!delivery || !arrival) return null;
  // Having left at 12:00 to arrive at 12:20, the courier is at 0.25 of the way at 12:05.
  const share = (now.getTime() - left.getTime()) / (arrival.getTime() - left.getTime());
  const between = (from: number, to: number) => from + (to - from) * share;
  return {
    name: 'Robin',
    phone: '9175550176',
    latitude: between(restaurant.latitude, delivery.address.latitude),
    longitude: between(restaurant.longitude, delivery.address.longitude),
  };
}
