/*
 * Checks the texts and the choices of the order-time picker against a clock that stands at 11:50
 * on March 4, 2026. The cases build wanted times with `at`, turn them into parts, options or a
 * period, and compare the exact strings. Since “today” and the number of days ahead depend on the
 * current time, each case gets the fake clock before it runs and gives the real one back
 * afterwards.
 */
import { findTimeOption, getTime, getTimeOptions, getTimeParts } from './wantedTimeTexts';

// This is a Wednesday.
beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 4, 11, 50) }));
afterEach(() => jest.useRealTimers());

const names = { asap: 'ASAP - Today', today: 'Today' };
const at = (time: string, offset = 0) => ({ time, offset });

it.each([
  ['2026-03-04 12:05:00 -0500', 0, { state: 'today', time: '12:05PM' }],
  ['2026-03-04 00:00:00 -0500', 0, { state: 'today', time: '12:00AM' }],
  // The courier's time moves the delivery past midnight.
  ['2026-03-04 23:50:00 -0500', 20, { state: 'future', time: '12:10AM', day: 'Thu' }],
  ['', 0, { state: 'invalid' }],
])('describes %j and %i minutes as %j', (time, offset, parts) => {
  expect(getTimeParts(at(time, offset), undefined)).toEqual(parts);
});

it('tells the days apart by their dates, not by their weekdays', () => {
  const options = getTimeOptions(
    [
      at('2026-03-04 12:00:00'),
      at('2026-03-04 12:15:00'),
      at('2026-03-05 11:00:00'),
      at('2026-03-11 11:00:00'),
      at('2026-03-12 11:00:00'),
    ],
    undefined,
    names,
  );
  expect(options.map(({ dayLabel, label }) => `${dayLabel} ${label}`)).toEqual([
    'ASAP - Today 12:00PM',
    'Today 12:15PM',
    'Thursday 11:00AM',
    'Wednesday, Mar 11 11:00AM',
    'Thursday, Mar 12 11:00AM',
  ]);
  // The keys are `asap`, `today` and three dates. Both Wednesdays and both Thursdays would collide
  // if a key were built from the weekday.
  expect(new Set(options.map(({ day }) => day)).size).toBe(5);
});

it('knows the day by the restaurant’s clock', () => {
  // This moment is already 02:00 on March 5 in UTC, so 21:20 counts as today only if the offset of
  // -5 is applied.
  jest.setSystemTime(new Date('2026-03-04T21:00:00-05:00'));
  const times = [at('2026-03-04 21:20:00'), at('2026-03-05 11:00:00'), at('2026-03-11 11:00:00')];
  expect(getTimeParts(times[0], -5)).toEqual({ state: 'today', time: '9:20PM' });
  const days = getTimeOptions(times, -5, names).map(({ dayLabel }) => dayLabel);
  expect(days).toEqual(['ASAP - Today', 'Thursday', 'Wednesday, Mar 11']);
});

it('selects a time that is on offer, whichever has expired', () => {
  const options = getTimeOptions(
    [at('2026-03-04 12:15:00'), at('2026-03-05 11:00:00'), at('2026-03-05 11:15:00')],
    undefined,
    names,
  );
  const find = (chosen?: { value?: string; day?: string }) => findTimeOption(options, chosen)?.value;
  expect(find({ value: '2026-03-05 11:15:00' })).toBe('2026-03-05 11:15:00');
  // 10:45 is no longer offered, so the day decides, and its first time is 11:00.
  expect(find({ value: '2026-03-05 10:45:00', day: '2026-03-05' })).toBe('2026-03-05 11:00:00');
  // Without a day, nothing matches and the first option of all is taken.
  expect(find({ value: '2026-03-04 12:00:00' })).toBe('2026-03-04 12:15:00');
  expect(findTimeOption([], {})).toBeUndefined();
});

it.each([
  ['pickup', [12, 31], '12:31PM'],
  ['delivery', [12, 31], '12:35-12:45PM'],
  ['delivery', [12, 35], '12:35-12:45PM'],
  ['delivery', [11, 53], '11:55-12:05PM'],
] as const)('shows the time of a %s at %j as %s', (orderChannel, [hours, minutes], text) => {
  expect(getTime(new Date(2026, 2, 4, hours, minutes), orderChannel)).toBe(text);
});
