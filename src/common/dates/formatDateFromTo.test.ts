import { formatDateFromTo } from './formatDateFromTo';

it('rewrites a date, and gives null for a text of another pattern', () => {
  expect(formatDateFromTo('2024-03-07')).toBe('03/07/2024');
  expect(formatDateFromTo('7 Mar 2024', 'd MMM yyyy', 'yyyy-MM-dd')).toBe('2024-03-07');
  expect(formatDateFromTo('03/07/2024')).toBeNull();
});
