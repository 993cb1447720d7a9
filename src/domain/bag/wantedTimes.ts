import { addMinutes } from 'date-fns/addMinutes';

import { isToday, isTomorrow } from '@/common/dates/calendarDays';
import { ignoreTimezone } from '@/common/dates/ignoreTimezone';
import { getStoredRecord, setStoredText } from '@/device/storage/storage';
import { customerNotes } from '@/domain/customer/customerNotes';
import type { AvailableWantedTimeFragment } from '@/order-api/documents/Cart.generated';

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

/** The time that the guest is told, by the phone's own clock and calendar. */
export function adjustWantedTime(wantedTime?: WantedTime): Date | undefined {
  const date = wantedTime?.time ? ignoreTimezone(wantedTime.time) : undefined;
  return date && addMinutes(date, wantedTime?.offset ?? 0);
}

export function isWantedTimeToday(wantedTime?: WantedTime): boolean {
  const date = adjustWantedTime(wantedTime);
  return date !== undefined && isToday(date);
}

export function isWantedTimeTomorrow(wantedTime?: WantedTime): boolean {
  const date = adjustWantedTime(wantedTime);
  return date !== undefined && isTomorrow(date);
}

/** Gives the replacement for a refused time: the next later time today, or else the first other one. */
export function getNextWantedTime(wantedTimes: readonly WantedTime[], refused?: WantedTime): WantedTime | undefined {
  const others = wantedTimes.filter((one) => !checkIfSameWantedTime(one, refused));
  const refusedAt = adjustWantedTime(refused);
  const later = others.find((one) => {
    const date = adjustWantedTime(one);
    return date && refusedAt && date > refusedAt && isToday(date);
  });
  return later ?? others[0];
}

/** Keeps the chosen time while this order is open, even when the app restarts. */
export function storeWantedTime(orderId: string, time: string): void {
  setStoredText(customerNotes.wantedTime, JSON.stringify({ orderId, time }));
}

function readStoredTime(orderId: string): unknown {
  const stored = getStoredRecord<{ orderId: string; time: string }>(customerNotes.wantedTime);
  return stored?.orderId === orderId ? stored.time : undefined;
}

/** Gives the time that the guest chose for this order if it is still on offer, or else the first one. */
export function getInitialWantedTime(orderId: string, wantedTimes: readonly WantedTime[]): WantedTime | undefined {
  const time = orderId ? readStoredTime(orderId) : undefined;
  return wantedTimes.find((one) => one.time === time) ?? wantedTimes[0];
}
