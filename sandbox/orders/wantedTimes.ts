import { subMinutes } from 'date-fns';

import { wantedTimes } from '../restaurants/openingHours.ts';
import type { Restaurant } from '../restaurants/restaurant.ts';
import type { World } from '../world.ts';
import { courierMinutes } from './courierMinutes.ts';
import { readLocalTime } from './localTimes.ts';
import type { Order } from './order.ts';

type Surroundings = Pick<World, 'clock' | 'orders'>;
type Cart = Pick<Order, 'restaurant' | 'delivery'>;

/** How many orders a kitchen can have ready at the same moment. */
const ordersAtOnce = 4;
/** Hours on the restaurant's clock at which other guests order, too. */
const rushHours = [12, 13, 18, 19];

/** A number from 0 to 1, always the same for the same text. */
function chance(text: string): number {
  let hash = 2_166_136_261;
  for (const character of text) hash = Math.imul(hash ^ character.charCodeAt(0), 16_777_619);
  return ((hash ^ (hash >>> 15)) >>> 0) / 2 ** 32;
}

/** How many other guests have ordered for this time. Their orders come in during the last hours before it. */
function othersAt({ id }: Restaurant, time: string, readyAt: Date, now: Date): number {
  if (!rushHours.includes(Number(time.slice(11, 13)))) return 0;
  const hoursAhead = (readyAt.getTime() - now.getTime()) / 3_600_000;
  const wanted = Math.floor(chance(`${id} ${time}`) * (ordersAtOnce + 1));
  return hoursAhead < chance(`${time} ${id}`) * 3 ? wanted : 0;
}

/** When the cart can be ready: within the opening hours, after the preparation, and while the kitchen has room. */
export function offeredTimes({ restaurant, delivery }: Cart, { clock, orders }: Surroundings, now = clock.now()) {
  const taken = orders.readyTimesAt(restaurant);
  return wantedTimes(restaurant, now, delivery ? courierMinutes(restaurant) : 0).filter(({ time }) => {
    const readyAt = readLocalTime(restaurant, time);
    const own = taken.filter((other) => other.getTime() === readyAt.getTime()).length;
    return own + othersAt(restaurant, time, readyAt, now) < ordersAtOnce;
  });
}

export function soonestTime(cart: Cart, world: Surroundings): Date {
  const [soonest] = offeredTimes(cart, world);
  return soonest ? readLocalTime(cart.restaurant, soonest.time) : world.clock.now();
}

/**
 * The moment that the guest has chosen, if it is still offered. The app asks for the times once a minute, so the
 * soonest one that it shows may just have passed. Without a time, the guest wants the order as soon as possible.
 */
export function readWantedTime(cart: Cart, text: string, world: Surroundings): Date | undefined {
  if (!text) return soonestTime(cart, world);
  const now = world.clock.now();
  const wanted = text.slice(0, 19).replace(' ', 'T');
  const isOffered = [now, subMinutes(now, 2)].some((moment) =>
    offeredTimes(cart, world, moment).some(({ time }) => time === wanted),
  );
  return isOffered ? readLocalTime(cart.restaurant, wanted) : undefined;
}
