import { addMinutes, max } from 'date-fns';

import type { Placement } from './order.ts';

export type OrderProgress = 'received' | 'preparing' | 'readyForCourier' | 'delivering' | 'completed' | 'failed';

/** When the kitchen begins. From then on the customer can't cancel the order. */
export function kitchenStart({ placedAt, readyAt, minutesBehind }: Placement): Date {
  return max([addMinutes(placedAt, 1), addMinutes(readyAt, minutesBehind - 10)]);
}

/** When the courier really arrives, delays included; null without a courier. */
export function arrivalOf({ deliveredAt, minutesBehind }: Placement): Date | null {
  return deliveredAt && addMinutes(deliveredAt, minutesBehind);
}

/** The steps of an order in their order, each with its beginning. */
function stepsOf(placement: Placement): [OrderProgress, Date][] {
  const { placedAt, isOutpost, minutesBehind, source } = placement;
  // A guest who pays at a till has the food already.
  if (source === 'TILL') return [['completed', placement.readyAt]];
  const readyAt = addMinutes(placement.readyAt, minutesBehind);
  const arrival = arrivalOf(placement);
  const started = kitchenStart(placement);
  if (isOutpost) {
    // An outpost's order is ready when it lies on the outpost's shelf, so it has to be taken there first.
    return [
      ['received', placedAt],
      ['preparing', started],
      ['delivering', max([addMinutes(started, 1), addMinutes(readyAt, -5)])],
      ['completed', addMinutes(readyAt, 2)],
    ];
  }
  if (!arrival) {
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
    ['completed', arrival],
  ];
}

/** An order's current step, and since when. Both follow from the order's times alone. */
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
