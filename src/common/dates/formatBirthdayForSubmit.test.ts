import { formatBirthdayForSubmit } from './calendarDays';

it.each([
  ['12/25', '1752-12-25'],
  ['3/7', '1752-03-07'],
  ['3/', ''],
  ['', ''],
  [undefined, ''],
])('sends %j as %j', (picked, sent) => {
  expect(formatBirthdayForSubmit(picked)).toBe(sent);
});
