/*
 * Tests the number field at two levels: `checkIfNumberAccepted` alone, with partial and complete
 * texts, and the rendered field, with a caller that stores the number in another form than it was
 * typed.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';

import { checkIfNumberAccepted, type NumberBounds, NumberField } from './NumberField';

// An empty text counts as 0, so a minimum of 1 refuses it, while a lone minus passes before any
// bound is checked. `1e999` has a valid form but becomes infinite, which is refused.
it.each<[string, NumberBounds, boolean]>([
  ['', { min: 0 }, true],
  ['', { min: 1 }, false],
  [' 5', {}, false],
  ['-', { min: 0 }, true],
  ['-5', { min: 0 }, false],
  ['-5', {}, true],
  ['.', { min: 0 }, true],
  ['.5', { min: 0, maxDecimals: 2 }, true],
  ['1.25', { maxDecimals: 2 }, true],
  ['1.255', { maxDecimals: 2 }, false],
  ['1.2', { maxDecimals: 0 }, false],
  ['1.2.3', {}, false],
  ['101', { max: 100 }, false],
  ['12a', {}, false],
  ['0x1F', {}, false],
  ['1e999', {}, false],
])('says of %j within %j: %s', (text, bounds, isAccepted) => {
  expect(checkIfNumberAccepted(text, bounds)).toBe(isAccepted);
});

/** Stores whole cents and passes dollars back; undefined for no tip. */
function Tip() {
  const [cents, setCents] = useState(1250);
  return (
    <>
      <NumberField
        value={cents > 0 ? cents / 100 : ''}
        maxDecimals={2}
        onChangeText={(dollars) => setCents(Math.round(Number(dollars) * 100) || 0)}
      />
      <button type="button" onClick={() => setCents(300)} />
    </>
  );
}

// `12.70` comes back from the caller as 12.7, the same number, so the typed text stays. The
// button's 300 cents come back as 3, which differs from `.5`, so the caller's value takes over.
it('leaves a number as it is typed while its caller knows the same one', () => {
  render(<Tip />);
  const input = screen.getByRole<HTMLInputElement>('textbox');
  expect(input.value).toBe('12.5');
  for (const text of ['12.', '12.7', '12.70', '0', '0.', '0.0', '0.05', '', '.', '.5']) {
    fireEvent.change(input, { target: { value: text } });
    expect(input.value).toBe(text);
  }
  fireEvent.click(screen.getByRole('button'));
  expect(input.value).toBe('3');
});

// The second sign would turn `1.` into `1..`, which is no number, so that key is refused without a
// call to `onChangeText`.
it.each(['1,,5', '۱٫٫۵'])('reads %s as 1.5, as it takes only one point', (keys) => {
  const onChangeText = jest.fn();
  render(<NumberField maxDecimals={2} onChangeText={onChangeText} />);
  const input = screen.getByRole<HTMLInputElement>('textbox');
  for (const key of keys) fireEvent.change(input, { target: { value: input.value + key } });
  expect(input.value).toBe('1.5');
  expect(onChangeText.mock.calls).toEqual([['1'], ['1.'], ['1.5']]);
});
