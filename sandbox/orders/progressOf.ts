import { addMinutes, max } from 'date-fns';

import type { Placement } from './order.ts';

export type OrderProgress = 'received' | 'preparing' | 'readyForCourier' | 'delivering' | 'completed' | 'failed';

/** The steps of an order in their order, each with its beginning. */
function stepsOf({ placedAt, readyAt, deliveredAt }: Placement): [OrderProgress, Date][] {
  const started = max([addMinutes(placedAt, 1), addMinutes(readyAt, -10)]);
  if (!deliveredAt) {
    return [
      ['received', placedAt],
      ['preparing', started],
      ['completed', addMinutes(readyAt, 2)],
    ];
  }
  return [
    ['received', placedAt],
    ['preparing', started],
    ['readyForCourier', readyAt],
    ['delivering', addMinutes(readyAt, 3)],
    ['completed', deliveredAt],
  ];
}

/** Where an order stands, and since when: it follows from its times alone. */
export function progressOf(placement: Placement, now: Date): { progress: OrderProgress; since: Date } {
  const { ending } = placement;
  if (ending && ending.at <= now) return { progress: 'failed', since: ending.at };
  const [progress, since] = stepsOf(placement).findLast(([, from]) => from <= now) ?? ['received', placement.placedAt];
  return { progress, since };
}

export function isUnderWay(placement: Placement, now: Date): boolean {
  const { progress } = progressOf(placement, now);
  return progress !== 'completed' && progress !== 'failed';
}
