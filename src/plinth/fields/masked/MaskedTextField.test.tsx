/*
 * Checks the masked fields from the outside: an edit goes into the rendered input, and the tests
 * compare the text shown, the digits reported and the caret. The caret is corrected in a microtask
 * after the edit, so tests that look at it wait for an empty `act` first.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';

import { MaskedTextField } from './MaskedTextField';

const getInput = () => screen.getByRole<HTMLInputElement>('textbox');

// Each row has the kind, the typed text, the masked text and the digits. "$0.012" holds the digits
// 0012, loses its leading zeros and becomes "$0.12"; "$0.0" has nothing left and empties the
// field.
it.each<[keyof typeof MaskedTextField, string, string, string]>([
  ['Currency', '1', '$0.01', '1'],
  ['Currency', '$0.012', '$0.12', '12'],
  ['Currency', '$1,234.567', '$12,345.67', '1234567'],
  ['Currency', '$0.0', '', ''],
  ['PhoneNumber', '4', '(4', '4'],
  ['PhoneNumber', '41555526719', '(415)555-2671', '4155552671'],
  ['Date', '12', '12', '12'],
  ['Date', '123', '12/3', '123'],
  ['Date', '۱۲۳', '12/3', '123'],
  ['Date', '01/31/20255', '01/31/2025', '01312025'],
])('%s makes %j into %j', (kind, typed, masked, unmasked) => {
  const Field = MaskedTextField[kind];
  const onChangeText = jest.fn();
  render(<Field onChangeText={onChangeText} />);
  fireEvent.change(getInput(), { target: { value: typed } });
  expect(getInput().value).toBe(masked);
  expect(onChangeText.mock.calls).toEqual([[masked, unmasked]]);
});

// The bar marks the caret. In the first row a 5 is typed after "12": nine digits are cut to the
// eight that the mask holds, and the caret stays behind the third digit, after the slash.
it.each<[keyof typeof MaskedTextField, string, string, string]>([
  ['Date', '12/31/2025', '125|/31/2025', '12/5|3/1202'],
  ['Date', '12/31/2025', '12/|1/2025', '12|/12/025'],
  ['Currency', '$1,234.56', '$1,29|34.56', '$12,9|34.56'],
  ['Currency', '$1,234.56', '$0|1,234.56', '$|1,234.56'],
])('%s with %j, edited to %j, becomes %j', async (kind, before, typed, after) => {
  const Field = MaskedTextField[kind];
  render(<Field defaultValue={before} />);
  const caret = typed.indexOf('|');
  // The caret has to be set together with the text, since `keepCaret` reads it while the change is
  // being handled.
  const target = { value: typed.replace('|', ''), selectionStart: caret, selectionEnd: caret };
  fireEvent.change(getInput(), { target });
  await act(async () => {});
  const { value, selectionStart } = getInput();
  expect(`${value.slice(0, selectionStart ?? 0)}|${value.slice(selectionStart ?? 0)}`).toBe(after);
});

it('lets Delete pass a separator', async () => {
  render(<MaskedTextField.Date defaultValue="12/31/2025" />);
  const target = { value: '1231/2025', selectionStart: 2, selectionEnd: 2 };
  // Only an input event carries the `inputType` by which `keepCaret` recognizes Delete. The slash
  // comes back at position 2, so the caret moves on to 3; otherwise every further press would
  // delete the same slash.
  fireEvent.input(getInput(), { target, inputType: 'deleteContentForward' });
  await act(async () => {});
  expect([getInput().value, getInput().selectionStart]).toEqual(['12/31/2025', 3]);
});

it('shows the digits or the masked text that its caller has', () => {
  const { rerender } = render(<MaskedTextField.Currency value="1234" />);
  expect(getInput().value).toBe('$12.34');
  rerender(<MaskedTextField.Currency value="" />);
  expect(getInput().value).toBe('');
  // Masked text works as a value, too: "$5.00" is reduced to the digits 500 and masked again.
  rerender(<MaskedTextField.Currency value="$5.00" />);
  expect(getInput().value).toBe('$5.00');
});

it('points at its notice only while there is one', () => {
  const { rerender } = render(<MaskedTextField.Currency invalid notice="Too much" />);
  expect(document.getElementById(getInput().getAttribute('aria-errormessage') ?? '')?.textContent).toBe('Too much');
  // An empty notice renders no element, so a link to its ID would lead nowhere. The field still
  // counts as invalid.
  rerender(<MaskedTextField.Currency invalid notice="" />);
  expect(getInput().getAttribute('aria-invalid')).toBe('true');
  expect(getInput().hasAttribute('aria-errormessage')).toBe(false);
});
