import { ignoreTimezone } from './ignoreTimezone';
import { formatDateToISOWithoutTimezone, formatDateWithoutTimezone } from './orderTimes';

let logError: jest.SpyInstance;
beforeEach(() => {
  logError = jest.spyOn(console, 'error').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

it.each(['2024-03-07T12:30:00-05:00', '2024-03-07T12:30:00.250Z', '2024-03-07 12:30:00'])(
  'reads %s as half past twelve on the phone',
  (text) => {
    expect(ignoreTimezone(text)).toEqual(new Date(2024, 2, 7, 12, 30));
    expect(formatDateWithoutTimezone(text, 'MM/dd h:mm').formattedDate).toBe('03/07 12:30');
    expect(logError).not.toHaveBeenCalled();
  },
);

it('reads what is written for it, whatever zone the phone is in', () => {
  const date = new Date(2024, 2, 7, 12, 30);
  const text = formatDateToISOWithoutTimezone(date);
  expect(text).toBe('2024-03-07T12:30:00');
  expect(ignoreTimezone(text)).toEqual(date);
});

it.each([
  ['a time without its last digit', '2024-03-07T12:30:0'],
  ['a day that does not exist', '2024-02-31T12:30:00'],
  ['a zone where the seconds belong', '2024-03-07T12:30+02:00'],
  ['no text', ''],
])('refuses %s and says so', (_, text) => {
  expect(ignoreTimezone(text)).toBeUndefined();
  expect(logError).toHaveBeenCalledWith('[DATE | IGNORE TIMEZONE]', `Unsupported date string ("${text}")`);
  expect(formatDateWithoutTimezone(text)).toEqual({ dateWithoutTimezone: undefined, formattedDate: '' });
});
