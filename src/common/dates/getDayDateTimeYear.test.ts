import { getDay, getDayDateTimeYear, getMonth } from './orderTimes';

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
