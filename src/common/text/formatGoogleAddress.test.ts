import { formatGoogleAddress } from './formatGoogleAddress';

const home = { name: 'Home', street: '1 Main St', city: 'Springfield', state: 'IL', zipCode: '62701' };

it.each<[line: string, ...Parameters<typeof formatGoogleAddress>]>([
  ['1 Main St, Springfield, IL 62701', home],
  ['Home · 1 Main St, Springfield, IL 62701', home, true],
  ['Home · 1 Main St', home, true, true],
  ['1 Main St, 62701', { ...home, city: null, state: '' }],
  ['', { name: 'Home' }, true],
  ['', undefined],
])('writes "%s"', (line, ...address) => {
  expect(formatGoogleAddress(...address)).toBe(line);
});
