import { getDay, getDayDateTimeYear, getMonth, getOrderTimeRange, getTimeRange } from './orderTimes';

it.each([
  ['on the mark', new Date(2024, 2, 7, 12, 0, 0, 0), '12:00pm', '12:10pm'],
  ['a millisecond past it', new Date(2024, 2, 7, 12, 0, 0, 1), '12:05pm', '12:15pm'],
  ['before noon', new Date(2024, 2, 7, 11, 58), '12:00pm', '12:10pm'],
  ['before midnight', new Date(2024, 2, 7, 23, 51), '11:55pm', '12:05am'],
])('promises ten minutes from the next five-minute mark: %s', (_, date, startTime, endTime) => {
  expect(getOrderTimeRange(date)).toEqual({ startTime, endTime });
});

it.each([undefined, null, new Date(Number.NaN)])('has no window for %s', (date) => {
  expect(getOrderTimeRange(date)).toEqual({ startTime: '', endTime: '' });
});

it('spreads a range evenly around a time', () => {
  expect(getTimeRange(new Date(2024, 2, 7, 9, 5), 15)).toEqual({ startTime: '8:50am', endTime: '9:20am' });
});

it('names the parts of a date by their messages', () => {
  const parts = getDayDateTimeYear((id) => `{${id}}`, new Date(2024, 11, 1, 15, 5));
  expect(parts).toEqual({
    day: '{general.weekday.sunday}',
    date: '{general.month.december} 1',
    time: '3:05pm',
    year: '2024',
  });
});

it('names Monday and January where there is no such day or month', () => {
  expect([getDay(7), getMonth(-1)]).toEqual(['general.weekday.monday', 'general.month.january']);
});
