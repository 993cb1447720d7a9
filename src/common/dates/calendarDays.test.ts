import { formatBirthdayForSubmit, isDayAfterTomorrow, isToday, isTomorrow } from './calendarDays';

beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 11, 31, 15) }));
afterEach(() => jest.useRealTimers());

it.each([
  ['an absent value', undefined, 'another day'],
  ['last night', new Date(2024, 11, 30, 23, 59), 'another day'],
  ['the first minute of today', new Date(2024, 11, 31).getTime(), 'today'],
  ['the last minute of tomorrow', new Date(2025, 0, 1, 23, 59).toISOString(), 'tomorrow'],
  ['the day after', new Date(2025, 0, 2), 'later'],
  ['next month', new Date(2025, 1, 2), 'later'],
])('places %s', (_, value, day) => {
  const answers = { today: isToday(value), tomorrow: isTomorrow(value), later: isDayAfterTomorrow(value) };
  expect(answers).toEqual({ today: day === 'today', tomorrow: day === 'tomorrow', later: day === 'later' });
});

it.each([
  ['12/25', '1752-12-25'],
  ['3/7', '1752-03-07'],
  ['3/', ''],
  ['', ''],
  [undefined, ''],
])('sends %j as %j', (picked, sent) => {
  expect(formatBirthdayForSubmit(picked)).toBe(sent);
});
