import type { Restaurant } from '../restaurants/restaurant.ts';

/** The longest time that the kitchen needs before a courier can leave. */
const kitchenMinutes = 20;

/** How long after the kitchen a delivered order arrives, so that the soonest one keeps the promised estimate. */
export function courierMinutes({ delivery }: Restaurant): number {
  return delivery ? delivery.minutes.end - kitchenMinutes : 0;
}
