import {
  adjustWantedTime,
  getInitialWantedTime,
  getNextWantedTime,
  isWantedTimeToday,
  isWantedTimeTomorrow,
  storeWantedTime,
} from './wantedTimes';

/** The restaurant is in New York. These hours are from UTC to its clock in winter. */
const utcOffset = -5;
const setClock = (now: string) => jest.setSystemTime(new Date(now));

// It is nine on a Wednesday evening there. In UTC, Thursday has begun.
beforeEach(() => jest.useFakeTimers({ now: new Date('2026-03-04T21:00:00-05:00') }));
afterEach(() => jest.useRealTimers());

const at = (time: string, offset = 0) => ({ time: `2026-03-${time}:00`, offset });

it('is told by the local clock, also across midnight', () => {
  expect(adjustWantedTime({ time: '2026-03-04 23:50:00-05:00', offset: 15 })).toEqual(new Date(2026, 2, 5, 0, 5));
  expect(adjustWantedTime({ time: '', offset: 5 })).toBeUndefined();
});

it.each([
  ['2026-03-04T21:00:00-05:00', -5, '04 22:30', 'today'],
  ['2026-03-04T21:00:00-05:00', -5, '05 11:00', 'tomorrow'],
  ['2026-03-05T00:00:00-05:00', -5, '04 23:59', 'another day'],
  ['2026-03-08T23:30:00-04:00', -4, '08 23:45', 'today'],
  ['2026-03-04T23:30:00-05:00', -6, '04 22:45', 'today'],
  // Without the restaurant's hours from UTC, the phone's clock counts.
  ['2026-03-04T12:00:00', undefined, '04 22:30', 'today'],
])('at %s, with %s hours from UTC, %s is %s', (now, hours, time, day) => {
  setClock(now);
  expect(isWantedTimeToday(at(time), hours)).toBe(day === 'today');
  expect(isWantedTimeTomorrow(at(time), hours)).toBe(day === 'tomorrow');
});

it.each([
  ['04 22:00', ['04 21:20', '04 22:15', '05 11:00'], '04 22:15'],
  ['04 22:00', ['04 21:20', '04 21:45', '05 11:00'], '04 21:45'],
  ['04 22:00', ['05 11:00'], undefined],
  ['05 12:30', ['04 21:20', '05 11:00', '05 12:45'], '05 12:45'],
  ['05 12:30', ['04 21:20', '06 11:00'], undefined],
  // The bag has stayed open since yesterday.
  ['03 18:00', ['04 21:20', '05 11:00'], '04 21:20'],
  ['03 18:00', ['05 11:00'], undefined],
])('when %s is gone, the order moves among %j to %s', (gone, offered, next) => {
  const wantedTimes = offered.map((time) => at(time));
  expect(getNextWantedTime(wantedTimes, at(gone), utcOffset)?.time).toBe(next && at(next).time);
});

it.each([
  ['42', '05 12:30', ['04 21:20', '05 12:30'], '05 12:30'],
  ['43', '05 12:30', ['04 21:20', '05 12:30'], '04 21:20'],
  ['42', '05 12:30', ['04 21:20', '05 12:45'], '05 12:45'],
  ['42', '05 12:30', ['04 21:20'], '04 21:20'],
  ['42', '04 20:00', ['04 21:20', '04 21:25'], '04 21:20'],
  // With the courier's time, this one is on Thursday.
  ['42', '04 23:50', ['04 21:20', '05 11:00'], '05 11:00'],
  ['42', '05 12:30', [], undefined],
])('order %s, whose time was %s, opens among %j with %s', (orderId, chosen, offered, time) => {
  storeWantedTime('42', at(chosen).time);
  const wantedTimes = offered.map((one) => at(one, 15));
  expect(getInitialWantedTime(orderId, wantedTimes, utcOffset)?.time).toBe(time && at(time).time);
});
