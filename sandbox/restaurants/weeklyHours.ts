/*
 * Names the days from Monday to Sunday, the order that formatHours relies on, and repeats one
 * opening time for several days.
 */
import type { OpeningPeriod } from './restaurant.ts';

export const weekdays = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri'] as const;
export const weekend = ['Sat', 'Sun'] as const;
export const everyDay = [...weekdays, ...weekend] as const;

export function openOn(days: readonly OpeningPeriod['day'][], start: string, end: string): readonly OpeningPeriod[] {
  return days.map((day) => ({ day, start, end }));
}
