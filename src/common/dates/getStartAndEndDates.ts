import { addMinutes } from 'date-fns/addMinutes';

const STEP_IN_MS = 5 * 60 * 1000;
const WINDOW_IN_MINUTES = 10;

/** The window in which an order is promised: it opens on the next five-minute mark. */
export function getStartAndEndDates(date: Date): { startDate: Date; endDate: Date } {
  const startDate = new Date(Math.ceil(date.getTime() / STEP_IN_MS) * STEP_IN_MS);
  return { startDate, endDate: addMinutes(startDate, WINDOW_IN_MINUTES) };
}
