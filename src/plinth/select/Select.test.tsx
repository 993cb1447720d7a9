/*
 * Opens a Select with presses and arrow keys, and checks where the focus goes and when a choice is
 * reported. Each test starts from a freshly rendered, closed list with the first option selected.
 */
import { fireEvent, render, screen } from '@testing-library/react';

import { Select } from './Select';

const dressings = [
  { value: 1, label: 'On the side' },
  { value: 2, label: 'Mixed in' },
  { value: 3, label: 'None', disabled: true },
];

const onSelect = jest.fn();
const getTrigger = () => screen.getByRole('button', { name: 'Dressing' });
/**
 * Returns null while the list is closed, which the tests use to tell whether it is open.
 */
const getOption = (label: string) => screen.queryByRole('button', { name: `Dressing, ${label}` });

beforeEach(() => {
  // A reset also drops the implementation that a test has set, which a clear would leave in place.
  onSelect.mockReset();
  render(<Select value={1} options={dressings} accessibilityLabel="Dressing" onSelect={onSelect} />);
});

test('keeps its hands off the focus until it is used', () => {
  expect(document.activeElement).toBe(document.body);
});

test('reports a choice before it closes, and gives the focus back', () => {
  // The check runs inside the callback, the one moment that shows whether the list is still open
  // when the choice is reported.
  onSelect.mockImplementation(() => expect(getOption('Mixed in')).toBeTruthy());
  fireEvent.click(getTrigger());
  expect(document.activeElement).toBe(getOption('On the side'));
  expect(screen.getByRole('button', { pressed: true })).toBe(getOption('On the side'));

  fireEvent.click(getOption('Mixed in') ?? document.body);
  expect(onSelect.mock.calls).toEqual([[2]]);
  expect(getOption('Mixed in')).toBeNull();
  // The pressed option is gone by now, so the focus would be lost if the trigger did not take it.
  expect(document.activeElement).toBe(getTrigger());
});

test('the arrow keys reach a disabled option, which neither reports nor closes', () => {
  fireEvent.click(getTrigger());
  // Two steps down lead from the first row over the second to the disabled third.
  for (const label of ['On the side', 'Mixed in']) {
    fireEvent.keyDown(getOption(label) ?? document.body, { key: 'ArrowDown' });
  }
  expect(document.activeElement).toBe(getOption('None'));
  expect(getOption('None')?.getAttribute('aria-disabled')).toBe('true');
  fireEvent.click(getOption('None') ?? document.body);
  expect(onSelect).not.toHaveBeenCalled();
  expect(getOption('None')).toBeTruthy();
});
