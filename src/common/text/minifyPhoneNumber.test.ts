import { minifyPhoneNumber } from './text';

it.each([
  ['(415) 555-2671', '415-555-2671'],
  ['+1 415 555 2671', '+1-415-555-2671'],
  ['(415)', '415'],
  ['', ''],
])('turns %j into %j', (formatted, compact) => {
  expect(minifyPhoneNumber(formatted)).toBe(compact);
});
