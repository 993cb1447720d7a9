import { switchcase } from './functions';

it.each([
  ['pickup', 'Pick up'],
  ['outpost', 'Order'],
  ['constructor', 'Order'],
  [undefined, 'Order'],
])('looks up %j', (key, text) => {
  expect(switchcase({ pickup: 'Pick up', outpost: '' })('Order')(key)).toBe(text);
});
