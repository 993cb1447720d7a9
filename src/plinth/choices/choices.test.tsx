/*
 * Checks what the choice controls report and how they present themselves to assistive technology.
 * They are found by role, name and checked state, and a shared mock records their reports. One
 * table of draw functions puts the two checkboxes and the switch through the same cases. The later
 * tests cover what is particular to the switch, the chip menu and the radio item.
 */
import { fireEvent, render, screen } from '@testing-library/react';

import { triggerHapticFeedback } from '@/device/haptics/triggerHapticFeedback';

import { Checkbox } from './Checkbox';
import { CheckboxButton } from './CheckboxButton';
import { Chip } from './Chip';
import { RadioItem } from './RadioItem';
import { Switch } from './Switch';

// Replaces the module with an automatic mock, so the last test can count the calls.
jest.mock('@/device/haptics/triggerHapticFeedback');

const onChange = jest.fn();
// The mocks are shared by all tests, so calls left from one would break the exact lists expected
// in the next.
beforeEach(() => jest.clearAllMocks());

// Each row gives a role and a function that draws the control, which hides the different prop
// names, such as `checked`, `isChecked` and `value`.
describe.each([
  [
    'checkbox',
    (isOn: boolean, isDisabled: boolean) => (
      <Checkbox checked={isOn} disabled={isDisabled} accessibilityLabel="Utensils" onChange={onChange} />
    ),
  ],
  [
    'checkbox',
    (isOn: boolean, isDisabled: boolean) => (
      <CheckboxButton isChecked={isOn} isDisabled={isDisabled} heading="Utensils" onChange={onChange} />
    ),
  ],
  [
    'switch',
    (isOn: boolean, isDisabled: boolean) => (
      <Switch value={isOn} disabled={isDisabled} accessibilityLabel="Utensils" onChange={onChange} />
    ),
  ],
])('a %s', (role, draw) => {
  // Nothing feeds the answer back, so both the click and the key ask for the same value: starting
  // from true, the calls are false and false.
  test.each([true, false])('that is %s asks for the opposite, by press and by key', (isOn) => {
    render(draw(isOn, false));
    const control = screen.getByRole(role, { name: 'Utensils', checked: isOn });
    fireEvent.click(control);
    fireEvent.keyDown(control, { key: ' ' });
    expect(onChange.mock.calls).toEqual([[!isOn], [!isOn]]);
    // The control must still show the old value, as it keeps no state of its own.
    expect(screen.getByRole(role, { checked: isOn })).toBe(control);
  });

  test('that is disabled stays silent', () => {
    render(draw(true, true));
    fireEvent.click(screen.getByRole(role));
    fireEvent.keyDown(screen.getByRole(role), { key: ' ' });
    expect(onChange).not.toHaveBeenCalled();
  });
});

test('a switch can be seen when the browser forces its own colors', () => {
  render(<Switch onChange={onChange} />);
  const track = getComputedStyle(screen.getByTestId('ot-switch-container'));
  expect(track.getPropertyValue('forced-color-adjust')).toBe('none');
});

test('chips in a menu are a choice of one', () => {
  render(
    <Chip.Menu value="pickup" onChange={onChange}>
      {['pickup', 'delivery', ''].map((value) => (
        <Chip key={value} value={value} accessibilityLabel={value || 'none'} />
      ))}
      <Chip value="outpost" accessibilityLabel="outpost" disabled />
    </Chip.Menu>,
  );
  // The chip's accessible name is its label plus a word for its state, hence "pickup button" here
  // and "outpost disabled" below.
  expect(screen.getByRole('radio', { checked: true })).toBe(screen.getByRole('radio', { name: 'pickup button' }));
  for (const name of ['delivery button', 'none button', 'outpost disabled']) {
    fireEvent.click(screen.getByRole('radio', { name }));
  }
  // Three chips are pressed, but just one reports.
  expect(onChange.mock.calls).toEqual([['delivery']]);
});

test('only a radio item that is not selected yet reports a press', () => {
  const { rerender } = render(<RadioItem value="bowl" label="Bowl" onPress={onChange} />);
  fireEvent.click(screen.getByRole('radio', { name: 'Bowl', checked: false }));
  rerender(<RadioItem value="bowl" label="Bowl" isSelected onPress={onChange} />);
  fireEvent.click(screen.getByRole('radio', { name: 'Bowl', checked: true }));
  // The second press came after the item was selected, so it adds neither a report nor a haptic.
  expect(onChange.mock.calls).toEqual([['bowl']]);
  expect(triggerHapticFeedback).toHaveBeenCalledTimes(1);
});
