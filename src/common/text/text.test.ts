import { getDecimalsPlacesLength, minifyPhoneNumber, slugify, writeLatinDigits } from './text';

it.each([
  ['Harvest Bowl', 'harvest-bowl'],
  ['  Jalapeño & Lime!  ', 'jalapeno-lime'],
  ['12 Main St., New York, NY 10001', '12-main-st-new-york-ny-10001'],
])('turns %j into %j', (text, slug) => {
  expect(slugify(text)).toBe(slug);
});

it.each([
  ['(415) 555-2671', '415-555-2671'],
  ['+1 415 555 2671', '+1-415-555-2671'],
  ['(415)', '415'],
  ['', ''],
])('turns %j into %j', (formatted, compact) => {
  expect(minifyPhoneNumber(formatted)).toBe(compact);
});

it('writes the digits of other scripts as 0 to 9', () => {
  const digits = '٠١٢٣٤٥٦٧٨٩ ۰۱۲۳۴۵۶۷۸۹ ०१२३४५६७८९ ๐๑๒๓๔๕๖๗๘๙';
  for (const script of digits.split(' ')) expect(writeLatinDigits(script)).toBe('0123456789');
});

it.each([
  ['12.50', 2],
  ['.5', 1],
  ['12.', 0],
  ['12', 0],
])('counts the decimals of %j', (text, count) => {
  expect(getDecimalsPlacesLength(text)).toBe(count);
});
