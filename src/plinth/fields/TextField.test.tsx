/*
 * Renders the text field and its password and ZIP code variants, and checks what a guest notices:
 * which text and caret remain after a change, when a submit is reported, which controls appear and
 * what assistive technology is told. The submit tests use fake timers and move the clock by 50 ms
 * to let a pending submit through.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Platform } from 'react-native';

import { setWindowSize } from '../theme/setWindowSize';
import { TextField } from './TextField';
import { TextFieldPassword } from './TextFieldPassword';
import type { TextFieldProps } from './TextFieldProps';
import { TextFieldZipCode } from './TextFieldZipCode';

// Vibration never finishes on this phone.
jest.mock('@/device/haptics/triggerHapticFeedback', () => ({ triggerHapticFeedback: () => new Promise(() => {}) }));
jest.mock('@/device/haptics/triggerHapticNotificationFeedback', () => ({
  triggerHapticNotificationFeedback: () => new Promise(() => {}),
}));

const getInput = () => screen.getByTestId<HTMLInputElement>('ot-text-field');
/**
 * Sets the whole text at once, as a paste would. To add a key, a test passes the current value
 * with the key behind it.
 */
const type = (text: string) => fireEvent.change(getInput(), { target: { value: text } });

// The submit tests switch to fake timers; this keeps them out of the tests that follow.
afterEach(() => jest.useRealTimers());

describe('the shown text', () => {
  it('is the caller’s whenever their value changes, and the typed one otherwise', () => {
    const { rerender } = render(<TextField value="Kale" />);
    type('Kale Caesar');
    rerender(<TextField value="Kale" />);
    expect(getInput().value).toBe('Kale Caesar');
    rerender(<TextField value="" />);
    expect(getInput().value).toBe('');
  });

  it('stays when a new one is refused, and so does the caret', async () => {
    const onChangeText = jest.fn();
    render(<TextFieldZipCode defaultValue="10001" onChangeText={onChangeText} />);
    const input = getInput();
    act(() => input.focus());
    // Like a browser, this leaves the caret behind the new letter.
    fireEvent.change(input, { target: { value: '10x001', selectionStart: 3, selectionEnd: 3 } });
    await act(async () => {});
    // The refused `x` stood at index 2, so the caret goes from 3 back to 2, where it was before
    // the key.
    expect([input.value, input.selectionStart]).toEqual(['10001', 2]);
    expect(onChangeText).not.toHaveBeenCalled();
  });
});

// The new digit pushes out the last one: `10014` with a 6 at index 2 becomes `106014` and is cut
// to `10601`. The second case types the same 6 in another script and has to give the same text and
// caret.
it.each(['106014', '10۶014'])('leaves the caret behind the new digit in a full ZIP code: %s', async (value) => {
  render(<TextFieldZipCode defaultValue="10014" />);
  const input = getInput();
  act(() => input.focus());
  fireEvent.change(input, { target: { value, selectionStart: 3, selectionEnd: 3 } });
  await act(async () => {});
  expect([input.value, input.selectionStart]).toEqual(['10601', 3]);
});

it('changes the digits of other scripts only where a number is asked for', () => {
  render(<TextField defaultValue="Flat ۲" />);
  type('Flat ۲۳');
  expect(getInput().value).toBe('Flat ۲۳');
});

// Typed, the hyphen and the digits after it are dropped key by key. Pasted, the text arrives at
// once, and its leading space must not use up one of the five places.
it('keeps the first five digits of a longer ZIP code, typed or pasted', () => {
  render(<TextFieldZipCode />);
  for (const key of '10013-1234') type(getInput().value + key);
  expect(getInput().value).toBe('10013');
  type('');
  type(' 10013-1234');
  expect(getInput().value).toBe('10013');
});

describe('submitting', () => {
  beforeEach(() => jest.useFakeTimers());

  const submit = (keyDetails = {}) => {
    fireEvent.keyDown(getInput(), { key: 'Enter', ...keyDetails });
    act(() => jest.advanceTimersByTime(50));
  };

  // Enter, the button and the last change all fall within the same 50 ms, so a single call reports
  // `KALE10` and not `KALE1`. `resetOnSubmit` then empties the field.
  it('happens once for all its triggers, with what was typed last', () => {
    setWindowSize(1024);
    const onSubmit = jest.fn();
    render(<TextField defaultValue="KALE1" onSubmit={onSubmit} resetOnSubmit />);
    fireEvent.keyDown(getInput(), { key: 'Enter' });
    fireEvent.click(screen.getByRole('button', { name: 'Submit' }));
    type('KALE10');
    act(() => jest.advanceTimersByTime(50));
    expect(onSubmit.mock.calls).toEqual([['KALE10']]);
    expect(getInput().value).toBe('');
  });

  // In the second case the caller's handlers replace the field's own, because the component
  // spreads its props after them.
  it.each<[string, TextFieldProps]>([
    ['breaks the line of a longer text', { multiline: true }],
    ['is the caller’s own', { onKeyPress: () => {}, onSubmitEditing: () => {} }],
  ])('is not what Enter does where it %s', (_case, props) => {
    const onSubmit = jest.fn();
    render(<TextField defaultValue="Ring twice" onSubmit={onSubmit} {...props} />);
    submit();
    expect(onSubmit).not.toHaveBeenCalled();
  });

  // While an input method composes a word, Enter only accepts it, which browsers signal by
  // `isComposing` or key code 229. The plain Enter afterwards submits.
  it.each([{ isComposing: true }, { keyCode: 229 }])('waits while Enter ends a composed word: %j', (keyDetails) => {
    const onSubmit = jest.fn();
    render(<TextField defaultValue="東京" onSubmit={onSubmit} />);
    submit(keyDetails);
    expect(onSubmit).not.toHaveBeenCalled();
    submit();
    expect(onSubmit).toHaveBeenCalledTimes(1);
  });
});

describe('the controls', () => {
  // Lists the labels in document order, so the expectations also fix that Clear comes before
  // Submit.
  const getControls = () => screen.queryAllByRole('button').map((control) => control.getAttribute('aria-label'));

  // The rows differ from the filled field at 1024 in one thing each: a narrow window loses Submit,
  // an empty field both controls, a disabled one Clear. A row's props are spread last, so
  // `onSubmit: undefined` takes the default handler away.
  it.each<[string, number, TextFieldProps, string[]]>([
    ['a filled field', 1024, { defaultValue: 'Kale' }, ['Clear', 'Submit']],
    ['a phone', 390, { defaultValue: 'Kale' }, ['Clear']],
    ['an empty field', 1024, {}, []],
    ['a disabled field', 1024, { defaultValue: 'Kale', disabled: true }, ['Submit']],
    ['nothing to submit', 1024, { defaultValue: 'Kale', onSubmit: undefined }, ['Clear']],
  ])('fit %s', (_case, width, props, controls) => {
    setWindowSize(width);
    render(<TextField clearButtonType="icon" onSubmit={() => {}} {...props} />);
    expect(getControls()).toEqual(controls);
  });

  // A `tabIndex` of -1 takes the button out of the Tab order, which costs little where the
  // keyboard can empty the field as well. With `onClear` the button has an effect that typing
  // lacks.
  it.each([
    ['leads past a button that only empties the field', undefined, -1],
    ['reaches one that does more', () => {}, 0],
  ])('Tab %s', (_case, onClear, tabIndex) => {
    render(<TextField defaultValue="Maria" clearButtonType="icon" onClear={onClear} />);
    expect(screen.getByRole('button', { name: 'Clear' }).tabIndex).toBe(tabIndex);
  });

  // The caller hears of the empty text before the clearing, and the focus ends in the input, not
  // on the button.
  it('clear the text and go on in the field', () => {
    const calls: string[] = [];
    render(
      <TextField
        defaultValue="Kale"
        clearButtonType="text"
        onChangeText={(text) => calls.push(`changed to "${text}"`)}
        onClear={() => calls.push('cleared')}
      />,
    );
    fireEvent.click(screen.getByRole('button', { name: 'Clear' }));
    expect(calls).toEqual(['changed to ""', 'cleared']);
    expect(document.activeElement).toBe(getInput());
  });

  it('show and hide a password, which starts hidden whatever the caller says', () => {
    render(<TextFieldPassword secureTextEntry={false} defaultValue="avocado" />);
    expect(getInput().type).toBe('password');
    fireEvent.click(screen.getByText('Show'));
    expect(getInput().type).toBe('text');
    fireEvent.click(screen.getByText('Hide'));
    expect(getInput().type).toBe('password');
  });
});

// The description joins the helper text and the notice in this order. The error message is checked
// by following its ID to the element.
it('tells assistive technology what it is for, what is wrong with it and what helps', () => {
  render(
    <TextField
      label="Email"
      placeholder="ada@example.com"
      helperText="For your receipts"
      notice="Enter a valid address"
      invalid
    />,
  );
  const input = screen.getByRole('textbox', { name: 'Email', description: 'For your receipts Enter a valid address' });
  expect(input.getAttribute('aria-invalid')).toBe('true');
  expect(document.getElementById(input.getAttribute('aria-errormessage') ?? '')?.textContent).toBe(
    'Enter a valid address',
  );
  expect(screen.queryByPlaceholderText('ada@example.com')).toBeNull();
});

it('takes the focus after a press beside its text, but not after a drag', () => {
  render(<TextField textPrepend="$" defaultValue="5" />);
  const sign = screen.getByText('$');
  // A browser calls only a press a click.
  const finger = [{ identifier: 0, target: sign, pageX: 0, pageY: 0 }];
  // These touches without a click stand for a drag. A field that focused on the responder's
  // release would fail here.
  fireEvent.touchStart(sign, { touches: finger, changedTouches: finger });
  fireEvent.touchEnd(sign, { touches: [], changedTouches: finger });
  expect(document.activeElement).not.toBe(getInput());
  fireEvent.click(sign);
  expect(document.activeElement).toBe(getInput());
});

// Restoring `Platform.OS` lets later renders take the web branches again.
it('is called by its label on an iPhone, which does not follow the link to it', () => {
  const system = jest.replaceProperty(Platform, 'OS', 'ios');
  render(<TextField label="Email" />);
  expect(getInput().getAttribute('aria-label')).toBe('Email');
  system.restore();
});
