import { fireEvent, render, screen } from '@testing-library/react';

import { Select } from './Select';

const dressings = [
  { value: 1, label: 'On the side' },
  { value: 2, label: 'Mixed in' },
  { value: 3, label: 'None', disabled: true },
];

const onSelect = jest.fn();
const getTrigger = () => screen.getByRole('button', { name: 'Dressing' });
const getOption = (label: string) => screen.queryByRole('button', { name: `Dressing, ${label}` });

beforeEach(() => {
  onSelect.mockReset();
  render(<Select value={1} options={dressings} accessibilityLabel="Dressing" onSelect={onSelect} />);
});

test('keeps its hands off the focus until it is used', () => {
  expect(document.activeElement).toBe(document.body);
});

test('reports a choice before it closes, and gives the focus back', () => {
  onSelect.mockImplementation(() => expect(getOption('Mixed in')).toBeTruthy());
  fireEvent.click(getTrigger());
  expect(document.activeElement).toBe(getOption('On the side'));
  expect(screen.getByRole('button', { pressed: true })).toBe(getOption('On the side'));

  fireEvent.click(getOption('Mixed in') ?? document.body);
  expect(onSelect.mock.calls).toEqual([[2]]);
  expect(getOption('Mixed in')).toBeNull();
  expect(document.activeElement).toBe(getTrigger());
});

test('a disabled option neither reports nor closes', () => {
  fireEvent.click(getTrigger());
  fireEvent.click(getOption('None') ?? document.body);
  expect(onSelect).not.toHaveBeenCalled();
  expect(getOption('None')).toBeTruthy();
});
