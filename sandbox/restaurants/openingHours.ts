import type { OpeningPeriod, Restaurant } from './restaurant.ts';

type Place = Pick<Restaurant, 'timeZone'>;
type Hours = Pick<Restaurant, 'timeZone' | 'hours' | 'closedReason'>;

const minute = 60_000;
const hour = 60 * minute;
const day = 24 * hour;
const days: readonly OpeningPeriod['day'][] = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];

/** The time that the kitchen needs for an order that is wanted at once. */
const preparation = 15 * minute;
/** Near times are offered in finer steps. Each step is a multiple of the one before, so no offered time disappears. */
const steps = [
  { within: 2 * hour, every: 5 * minute },
  { within: day, every: 15 * minute },
  { within: Infinity, every: 30 * minute },
] as const;

const clocks = new Map<string, Intl.DateTimeFormat>();

/** The restaurant's own clock, without a zone: "2024-05-01T12:30:00". */
export function localTime({ timeZone }: Place, date: Date): string {
  const clock =
    clocks.get(timeZone) ?? new Intl.DateTimeFormat('sv-SE', { timeZone, dateStyle: 'short', timeStyle: 'medium' });
  clocks.set(timeZone, clock);
  return clock.format(date).replace(' ', 'T');
}

/** Local times are compared as if they were in UTC, where every day has 24 hours. */
function localMoment(restaurant: Place, date: Date): number {
  return Date.parse(`${localTime(restaurant, date)}Z`);
}

/** Hours between the restaurant's clock and UTC, -4 for New York in summer. */
export function utcOffset(restaurant: Place, date: Date): number {
  return Math.round((localMoment(restaurant, date) - date.getTime()) / (15 * minute)) / 4;
}

/** Beginning and end of each period of the day that a local moment belongs to. */
function periodsOf({ hours }: Hours, moment: number): { start: number; end: number }[] {
  const date = new Date(moment).toISOString().slice(0, 10);
  const today = hours.filter((period) => period.day === days[new Date(moment).getUTCDay()]);
  return today.map(({ start, end }) => ({
    start: Date.parse(`${date}T${start}Z`),
    end: Date.parse(`${date}T${end}Z`),
  }));
}

export function isOpen(restaurant: Hours, now: Date): boolean {
  const moment = localMoment(restaurant, now);
  const isWithinHours = periodsOf(restaurant, moment).some(({ start, end }) => start <= moment && moment < end);
  return isWithinHours && restaurant.closedReason === null;
}

/** How many days are offered: each weekday once, or fewer where the days are long, since some 200 times are enough. */
function offeredDays({ hours }: Hours): number {
  const lengths = hours.map(({ start, end }) => Date.parse(`1970-01-01T${end}Z`) - Date.parse(`1970-01-01T${start}Z`));
  const openHours = lengths.reduce((total, length) => total + length, 0) / hour;
  return Math.min(7, Math.floor(550 / openHours));
}

function isOffered(moment: number, soonest: number): boolean {
  const step = steps.find(({ within }) => moment - soonest < within);
  return step !== undefined && moment % step.every === 0;
}

/**
 * The times at which an order can be ready; the first is as soon as possible. The app adds `deliveryOffset`, the
 * courier's minutes, before it shows them.
 */
export function wantedTimes(
  restaurant: Hours,
  now: Date,
  deliveryOffset = 0,
): { time: string; deliveryOffset: number }[] {
  if (restaurant.closedReason !== null) return [];
  const soonest = Math.ceil((localMoment(restaurant, now) + preparation) / steps[0].every) * steps[0].every;
  const offers: number[] = [];
  for (let ahead = 0; ahead < offeredDays(restaurant); ahead++) {
    for (const { start, end } of periodsOf(restaurant, soonest + ahead * day)) {
      for (let moment = Math.max(start, soonest); moment < end; moment += steps[0].every) {
        if (offers.length === 0 || isOffered(moment, soonest)) offers.push(moment);
      }
    }
  }
  return offers.map((moment) => ({
    time: new Date(moment).toISOString().slice(0, 19),
    deliveryOffset,
  }));
}
