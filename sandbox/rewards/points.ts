/*
 * Computes a customer's points from a list of entries instead of keeping a balance. Stored entries
 * are joined with others derived from orders, expiry and challenges, and pointsOf sums them into
 * available and pending points. The derived entries depend on the world's clock, so the same call
 * can give another result once time has moved on.
 */
import { addDays, differenceInCalendarDays } from 'date-fns';

import type { ApiContext } from '../order-api/types.ts';
import { pointsFor } from '../orders/ledgerOf.ts';
import { progressOf } from '../orders/progressOf.ts';
import type { Customer } from '../people/customer.ts';
import { prizesOfChallenges } from './challenges.ts';

export interface PointEntry {
  id: string;
  at: Date;
  type: 'EARNED' | 'PENDING' | 'REDEEMED' | 'REMOVED';
  /** Negative when points were spent or lost. */
  value: number;
  source:
    | 'BONUS_POINTS'
    | 'CUSTOMER_SUPPORT'
    | 'MULTIPLE_SOURCES'
    | 'OFFER_COMPLETION'
    | 'ORDER'
    | 'OSTREL'
    | 'VOIDED_ORDER';
  /** Given points expire sooner than points for an order. */
  expiresAt?: Date;
}

type World = Pick<ApiContext['world'], 'clock' | 'orders'>;

/** The orders that earn points. Only members earn them. */
export function countedOrders(customer: Customer, { orders }: World) {
  const { memberSince } = customer;
  if (!memberSince) return [];
  const all = [...orders.placedBy(customer), ...orders.inStoreOf(customer)];
  // The time of the claim decides where there is one, so an order placed before the customer
  // joined counts if it was claimed afterwards.
  return all.filter(({ placement }) => (placement.claimedAt ?? placement.placedAt) >= memberSince);
}

/** All changes of a customer's points, the newest first. An order earns points once the guest has received it. */
export function pointEntriesOf(customer: Customer, world: World): PointEntry[] {
  const now = world.clock.now();
  const orders = countedOrders(customer, world);
  const forOrders = orders.flatMap((order): PointEntry[] => {
    const { progress, since } = progressOf(order.placement, now);
    if (progress === 'failed') return [];
    const entry = { id: `order-${order.id}`, value: pointsFor(order), source: 'ORDER' } as const;
    // A pending entry is dated by the placing of the order, an earned one by its claim or
    // completion. The id stays the same, because the one entry takes the place of the other.
    return progress === 'completed'
      ? [{ ...entry, type: 'EARNED', at: order.placement.claimedAt ?? since }]
      : [{ ...entry, type: 'PENDING', at: order.placement.placedAt }];
  });
  // Expiry adds an opposite entry and leaves the first in place: 200 and -200 sum to 0, and the
  // history shows both.
  const lost = customer.pointEntries.flatMap(({ id, value, source, expiresAt }): PointEntry[] =>
    expiresAt && expiresAt <= now ? [{ id: `${id}-lost`, at: expiresAt, type: 'REMOVED', value: -value, source }] : [],
  );
  return [...customer.pointEntries, ...lost, ...forOrders, ...prizesOfChallenges(customer, orders, now)].toSorted(
    (one, other) => other.at.getTime() - one.at.getTime(),
  );
}

export function pointsOf(customer: Customer, world: World) {
  const entries = pointEntriesOf(customer, world);
  // Spent and lost points are negative and belong to the available sum: 300 earned, -100 redeemed
  // and 50 pending give 200 available and 250 in total.
  const sum = (isPending: boolean) =>
    entries.filter(({ type }) => (type === 'PENDING') === isPending).reduce((total, { value }) => total + value, 0);
  const [available, pending] = [sum(false), sum(true)];
  return { available, pending, total: available + pending };
}

/** Given points that expire within a month. */
export function expiringPoints({ pointEntries }: Customer, now: Date) {
  // The moment of expiry itself is excluded, because pointEntriesOf already counts the points as
  // lost then.
  return pointEntries.flatMap(({ id, value, expiresAt }) =>
    expiresAt && expiresAt > now && expiresAt < addDays(now, 30)
      ? [
          {
            id: `${id}-expiring`,
            amountExpiring: value,
            numOfDaysUntilExpiration: differenceInCalendarDays(expiresAt, now),
          },
        ]
      : [],
  );
}
