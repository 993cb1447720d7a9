/*
 * Tests the phone number field together with its formatting tools, which arrive asynchronously
 * after the first render. A small form plays the caller: it stores the reported digits and hands
 * them back as the value, so each edit makes the full round trip. The first two tests cover the
 * time before the tools are there and depend on their place in the order. The last table calls the
 * caret function directly, without a field.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';

import { getCaretPositionAfterFormatting } from './getCaretPositionAfterFormatting';
import { loadPhoneNumberTools } from './loadPhoneNumberTools';
import { TextFieldPhoneNumber, type TextFieldPhoneNumberProps } from './TextFieldPhoneNumber';

const getInput = () => screen.getByRole<HTMLInputElement>('textbox');
const change = (text: string) => fireEvent.change(getInput(), { target: { value: text } });

const onReport = jest.fn();

// This forgets the recorded calls but keeps the loader's mocked implementation, which later tests
// still need.
beforeEach(() => jest.clearAllMocks());

// The real tools are used, but behind a mock function, so that a test can make loading fail.
jest.mock('./loadPhoneNumberTools', () => ({
  loadPhoneNumberTools: jest.fn(async () => jest.requireActual('./phoneNumberTools')),
}));

/** The field has loaded its tools a moment after the first render. */
const loadTools = () => act(async () => {});

/** A form that stores the digits and hands them back. */
function Form({ value: initialValue, ...props }: TextFieldPhoneNumberProps) {
  // Without an initial value this starts as undefined and becomes a string with the first report
  // or reset.
  const [value, setValue] = useState(initialValue);
  const store = (digits: string) => {
    onReport(digits);
    setValue(digits);
  };
  // The reset button changes the value without a report, as a caller would who empties the field
  // on its own.
  return (
    <>
      <TextFieldPhoneNumber maxLength={10} value={value} onChangeText={store} {...props} />
      <button type="reset" onClick={() => setValue('')} />
    </>
  );
}

async function renderForm(props: TextFieldPhoneNumberProps = {}) {
  render(<Form {...props} />);
  await loadTools();
}

// These two tests must come first. Once the library is loaded, all fields have it.
it('keeps to its rules while the library fails to load, and asks for it again', async () => {
  // The timers have to be fake before the field renders, so that the wait before the second
  // attempt can be skipped.
  jest.useFakeTimers();
  const lost = new Error('Lost');
  // Both attempts fail, so the library is still missing when the next test begins.
  jest.mocked(loadPhoneNumberTools).mockRejectedValueOnce(lost).mockRejectedValueOnce(lost);
  await renderForm();
  change('2125551234');
  // One digit too many, a letter and a doubled separator are refused even without the tools. The
  // accepted number stays unformatted.
  for (const refused of ['21255512345', '212555123a', '212--5551234']) change(refused);
  expect(getInput().value).toBe('2125551234');
  await act(() => jest.advanceTimersByTimeAsync(5_000));
  expect(loadPhoneNumberTools).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});

it('catches up with a number that was there before the library', async () => {
  // Rendered without `renderForm`, which would wait for the tools: the change has to come before
  // them.
  render(<Form />);
  change('+1 212 555 1234');
  await loadTools();
  expect([getInput().value, onReport.mock.lastCall]).toEqual(['212-555-1234', ['2125551234']]);
});

// Each row has a name, the text before, the text after the edit and the text shown in the end. A
// typed "212--5" is refused, but "212--1234", left when a middle group is deleted, is grouped anew
// as "212-123-4".
it.each<[string, string, string, string]>([
  ['a digit', '212-5', '212-55', '212-55'],
  ['a digit of another script', '212-5', '212-5۵', '212-55'],
  ['the last digit of a group', '212', '2125', '212-5'],
  ['a digit too many', '212-555-1234', '212-555-12345', '212-555-1234'],
  ['a letter', '212-5', '212-5a', '212-5'],
  ['a blank between digits', '212-5', '212 -5', '212-5'],
  ['a second separator', '212-5', '212--5', '212-5'],
  ['a number from autofill', '', '+12125551234', '212-555-1234'],
  ['a number with brackets', '', '(212) 555-1234', '212-555-1234'],
  ['a number in place of another', '917-555-0000', '212 555 1234', '212-555-1234'],
  ['the deletion of a whole group', '212-555-1234', '212--1234', '212-123-4'],
  ['the deletion of everything', '212-555-1234', '', ''],
  ['a calling code before the number', '212', '1212', '212'],
])('takes %s', async (_case, before, typed, after) => {
  await renderForm({ value: before.replaceAll('-', '') });
  expect(getInput().value).toBe(before);
  change(typed);
  expect(getInput().value).toBe(after);
  // Reports are plain digits. Where the text stays the same, this makes no claim about them.
  if (after !== before) expect(onReport.mock.lastCall).toEqual([after.replaceAll('-', '')]);
});

it('shows a calling code alone until the number goes on', async () => {
  await renderForm();
  change('1');
  // The form hands the empty report back as its value, and that must not wipe out the visible 1.
  expect([getInput().value, onReport.mock.lastCall]).toEqual(['1', ['']]);
  change('12');
  expect([getInput().value, onReport.mock.lastCall]).toEqual(['2', ['2']]);
});

it('is emptied by its caller', async () => {
  await renderForm({ value: '2125551234' });
  fireEvent.click(screen.getByRole('button'));
  expect(getInput().value).toBe('');
});

it('does not let a caller who is behind undo what is typed', async () => {
  // The value stays at the old number while the guest types, as with a caller who stores changes
  // late.
  const { rerender } = render(<TextFieldPhoneNumber value="2125551234" />);
  await loadTools();
  const typed = ['212-555-123', '212-555-12', '212-555-129'];
  for (const text of typed) {
    change(text);
    expect(getInput().value).toBe(text);
  }
  // Now the earlier texts arrive one by one. The field has moved on from them, so it keeps the
  // latest.
  for (const text of typed) {
    rerender(<TextFieldPhoneNumber value={text.replaceAll('-', '')} />);
    expect(getInput().value).toBe('212-555-129');
  }
  // This number was never typed here, so it is the caller's own change and replaces the text.
  rerender(<TextFieldPhoneNumber value="9175550000" />);
  expect(getInput().value).toBe('917-555-0000');
});

// The bar marks the caret before the edit, after it and after formatting. In "212|-5" a typed 7
// gives "212-7|5": the hyphen moves in front of the 7, and the caret stays right behind it.
it.each<[string, string, string]>([
  ['212|', '2125|', '212-5|'],
  ['2|12', '27|12', '27|1-2'],
  ['212-5|5', '212-56|5', '212-56|5'],
  ['212|-5', '2127|-5', '212-7|5'],
  ['212-5|', '212-|', '212|'],
  ['212-555-1234|', '212-555-12345|', '21255512345|'],
])('moves the caret from %s over %s to %s', (before, typed, after) => {
  // The text before the edit is already formatted, so it serves as both previous values.
  const prevValue = before.replace('|', '');
  const position = getCaretPositionAfterFormatting({
    textFieldEl: { selectionStart: typed.indexOf('|') },
    prevValue,
    prevFormattedValue: prevValue,
    value: typed.replace('|', ''),
    formattedValue: after.replace('|', ''),
  });
  // When a caret's position is beyond the text, a browser puts it at the end.
  expect(Math.min(position, after.length - 1)).toBe(after.indexOf('|'));
});
