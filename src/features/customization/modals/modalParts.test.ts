/*
 * Checks that `fillTokens` fills repeated tokens, keeps unknown ones and inserts "$&" literally.
 */
import { fillTokens } from './modalParts';

it('puts values into a text of the brand without changing them', () => {
  const text = 'Only (count) (group) of (count)? No (dish).';
  expect(fillTokens(text, { count: '1', group: 'Mac $& Cheese' })).toBe('Only 1 Mac $& Cheese of 1? No (dish).');
});
