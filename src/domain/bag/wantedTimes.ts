import { addMinutes } from 'date-fns/addMinutes';
import { isAfter } from 'date-fns/isAfter';
import { isBefore } from 'date-fns/isBefore';
import { isSameDay } from 'date-fns/isSameDay';
import { max } from 'date-fns/max';
import { subHours } from 'date-fns/subHours';

import { countDaysAhead, isToday, isTomorrow } from '@/common/dates/calendarDays';
import { getStoreTime, ignoreTimezone } from '@/common/dates/ignoreTimezone';
import { getStoredRecord, setStoredText } from '@/device/storage/storage';
import { customerNotes } from '@/domain/customer/customerNotes';
import type { AvailableWantedTimeFragment } from '@/order-api/documents/Cart.generated';

import type { PreparedCart } from './preparedCart';

/** A time at which the guest can have the order. */
export interface WantedTime {
  /** The order API's own text, without a time zone. It is sent back unchanged. */
  time: string;
  /** Minutes to add for the time that the guest is told. */
  offset: number;
}

export function mapWantedTimes(times: readonly AvailableWantedTimeFragment[] = []): WantedTime[] {
  return times.map(({ time, deliveryOffset }) => ({ time, offset: deliveryOffset }));
}

export function checkIfSameWantedTime(one?: WantedTime, other?: WantedTime): boolean {
  return one?.time === other?.time && one?.offset === other?.offset;
}

/** The time that the guest is told: the time on the restaurant's clock, wherever the phone is. */
export function adjustWantedTime(wantedTime?: WantedTime): Date | undefined {
  const date = wantedTime?.time ? ignoreTimezone(wantedTime.time) : undefined;
  return date && addMinutes(date, wantedTime?.offset ?? 0);
}

/** A restaurant's hours from UTC. Without them, the phone's clock tells which day it is. */
type UtcOffset = number | undefined;

export const isWantedTimeToday = (wantedTime: WantedTime | undefined, utcOffset: UtcOffset): boolean =>
  isToday(adjustWantedTime(wantedTime), utcOffset);

export const isWantedTimeTomorrow = (wantedTime: WantedTime | undefined, utcOffset: UtcOffset): boolean =>
  isTomorrow(adjustWantedTime(wantedTime), utcOffset);

/** Whether a time passed on an earlier day or more than three hours ago, as in an app that was left open since. */
export function checkIfLongGone(
  wantedTime: WantedTime | undefined,
  { wantedTimes, utcOffset }: Pick<PreparedCart, 'wantedTimes' | 'utcOffset'>,
): boolean {
  const date = adjustWantedTime(wantedTime);
  // Without the restaurant's clock, a time that is still on offer can seem long gone.
  const isOffered = wantedTimes.some(({ time }) => time === wantedTime?.time);
  if (isOffered || !date) return false;
  return countDaysAhead(date, utcOffset) < 0 || isBefore(date, subHours(getStoreTime(utcOffset), 3));
}

/**
 * Gives the replacement for a time that is gone: the next later one of its day, or else the day's last. Instead of a
 * time that has passed, today's count. There is none when the guest would get the order on another day.
 */
export function getNextWantedTime(
  wantedTimes: readonly WantedTime[],
  gone: WantedTime | undefined,
  utcOffset: UtcOffset,
): WantedTime | undefined {
  const now = getStoreTime(utcOffset);
  const goneAt = adjustWantedTime(gone) ?? now;
  const day = max([goneAt, now]);
  const others = wantedTimes.filter(
    (one) => !checkIfSameWantedTime(one, gone) && isSameDay(adjustWantedTime(one) ?? 0, day),
  );
  return others.find((one) => isAfter(adjustWantedTime(one) ?? 0, goneAt)) ?? others.at(-1);
}

/** Keeps the chosen time while this order is open, even when the app restarts. */
export function storeWantedTime(orderId: string, time: string): void {
  setStoredText(customerNotes.wantedTime, JSON.stringify({ orderId, time }));
}

function readStoredTime(orderId: string): string | undefined {
  const stored = getStoredRecord<{ orderId: string; time: unknown }>(customerNotes.wantedTime);
  return stored?.orderId === orderId && typeof stored.time === 'string' ? stored.time : undefined;
}

/** Gives the time that the guest chose for this order or, if it is gone, its replacement. Otherwise the first one. */
export function getInitialWantedTime(
  orderId: string,
  wantedTimes: readonly WantedTime[],
  utcOffset: UtcOffset,
): WantedTime | undefined {
  const [first] = wantedTimes;
  const time = orderId ? readStoredTime(orderId) : undefined;
  if (!time || !first) return first;
  const offered = wantedTimes.find((one) => one.time === time);
  return offered ?? getNextWantedTime(wantedTimes, { time, offset: first.offset }, utcOffset) ?? first;
}
