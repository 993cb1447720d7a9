/*
 * Checks opening hours and offered times at fixed moments given in UTC, so the results don't
 * depend on when or where the tests run. Expected times are on the restaurant's own clock.
 */
import { isOpen, wantedTimes } from './openingHours.ts';
import { everyDay, openOn, weekdays } from './weeklyHours.ts';

const newYork = { timeZone: 'America/New_York', hours: openOn(weekdays, '10:30', '21:00'), closedReason: null };
const chicago = { ...newYork, timeZone: 'America/Chicago' };
const underRepair = { ...newYork, closedReason: 'A new oven.' };
const alwaysOpen = { ...newYork, hours: openOn(everyDay, '00:05', '23:55') };

// At 12:01 the kitchen's 15 minutes lead to 12:16, which rounds up to 12:20. At 20:50 the
// restaurant is still open, but 21:05 is past closing, so the first time is the next morning's.
test.each([
  ['lunch in New York', newYork, '2024-05-01T16:01:00Z', true, '2024-05-01T12:20:00'],
  ['New York as it opens', newYork, '2024-05-01T14:30:00Z', true, '2024-05-01T10:45:00'],
  ['Chicago at that moment, an hour earlier', chicago, '2024-05-01T14:30:00Z', false, '2024-05-01T10:30:00'],
  ['winter time', newYork, '2024-01-10T14:30:00Z', false, '2024-01-10T10:30:00'],
  ['too late for the kitchen', newYork, '2024-05-01T00:50:00Z', true, '2024-05-01T10:30:00'],
  ['closing time', newYork, '2024-05-02T01:00:00Z', false, '2024-05-02T10:30:00'],
  ['a Saturday', newYork, '2024-05-04T16:00:00Z', false, '2024-05-06T10:30:00'],
  ['closed for a reason', underRepair, '2024-05-01T16:01:00Z', false, undefined],
])('%s', (_, restaurant, moment, open, firstTime) => {
  const now = new Date(moment);
  expect(isOpen(restaurant, now)).toBe(open);
  expect(wantedTimes(restaurant, now)[0]?.time).toBe(firstTime);
});

test.each([
  ['a restaurant with short days', newYork],
  ['a restaurant that hardly closes', alwaysOpen],
])('%s keeps offering a time until it is too soon', (_, restaurant) => {
  // This is 23:00 on Thursday in New York. The 26 hours that follow cross midnight twice and cover
  // all of Friday.
  const start = Date.parse('2024-05-03T03:00:00Z');
  const timesAfter = (minutes: number) =>
    wantedTimes(restaurant, new Date(start + minutes * 60_000)).map(({ time }) => time);
  let before = timesAfter(0);
  expect(before.length).toBeGreaterThan(100);
  for (let minutes = 5; minutes < 26 * 60; minutes += 5) {
    const now = timesAfter(minutes);
    const offered = new Set(now);
    // Times before the new first one may go, as they are too soon by now; later ones must stay.
    // Their common format makes text order the order in time.
    const withdrawn = before.filter((time) => time >= (now[0] ?? '') && !offered.has(time));
    expect(withdrawn).toEqual([]);
    before = now;
  }
});
