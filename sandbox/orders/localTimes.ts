import { localTime, utcOffset } from '../restaurants/openingHours.ts';
import type { Restaurant } from '../restaurants/restaurant.ts';

type Place = Pick<Restaurant, 'timeZone'>;

const hour = 3_600_000;

/** The moment at which the restaurant's clock shows "2024-05-01T12:30:00". The T may also be a blank. */
export function readLocalTime(place: Place, text: string): Date {
  const shown = Date.parse(`${text.slice(0, 19).replace(' ', 'T')}Z`);
  const roughly = new Date(shown - utcOffset(place, new Date(shown)) * hour);
  return new Date(shown - utcOffset(place, roughly) * hour);
}

function zone(place: Place, date: Date): string {
  const offset = utcOffset(place, date);
  const minutes = Math.abs(offset) * 60;
  const digits = [Math.floor(minutes / 60), minutes % 60].map((part) => String(part).padStart(2, '0'));
  return `${offset < 0 ? '-' : '+'}${digits.join(':')}`;
}

/** "2024-05-01T12:30:00-04:00" */
export function zonedTime(place: Place, date: Date): string {
  return `${localTime(place, date)}${zone(place, date)}`;
}

/** "2024-05-01 12:30:00 -0400", as the courier's service writes it. */
export function courierTime(place: Place, date: Date): string {
  return `${localTime(place, date).replace('T', ' ')} ${zone(place, date).replace(':', '')}`;
}
