/*
 * Turns opening periods into one line of text, joining neighbouring days with equal hours into a
 * range.
 */
import type { OpeningPeriod } from './restaurant.ts';
import { everyDay } from './weeklyHours.ts';

function formatTime(time: string): string {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  // Hours 0 and 12 both leave 0, which becomes 12: "00:05" gives "12:05 AM" and "12:30" gives
  // "12:30 PM".
  return `${hours % 12 || 12}:${String(minutes).padStart(2, '0')} ${hours < 12 ? 'AM' : 'PM'}`;
}

/** "Mon–Fri 10:30 AM – 9:00 PM, Sat–Sun 11:00 AM – 8:00 PM"; days without hours are left out. */
export function formatHours(periods: readonly OpeningPeriod[]): string {
  const rows: { days: OpeningPeriod['day'][]; hours: string; last: number }[] = [];
  everyDay.forEach((day, index) => {
    const hours = periods
      .filter((period) => period.day === day)
      .map(({ start, end }) => `${formatTime(start)} – ${formatTime(end)}`)
      .join(' and ');
    const row = rows.at(-1);
    // Equal hours alone aren't enough: with Tuesday closed, Monday and Wednesday must stay apart,
    // or "Mon–Wed" would include Tuesday.
    if (row?.hours === hours && row.last === index - 1) {
      row.days.push(day);
      row.last = index;
    } else if (hours) rows.push({ days: [day], hours, last: index });
  });
  return rows
    .map(({ days, hours }) => {
      if (days.length === everyDay.length) return `Daily ${hours}`;
      return `${days.length > 1 ? `${days[0]}–${days.at(-1)}` : days[0]} ${hours}`;
    })
    .join(', ');
}
