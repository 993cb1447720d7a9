import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';

import { setWindowSize } from '../theme/setWindowSize';
import { PickerControl } from './PickerControl';

const times = ['12:00PM', '12:15PM', '12:30PM'].map((label) => ({ value: label, label }));

const onChange = jest.fn();
beforeEach(() => onChange.mockClear());

function Example({ initialValue }: { initialValue?: string }) {
  const [value, setValue] = useState(initialValue);
  const choose = (time: string) => {
    setValue(time);
    onChange(time);
  };
  return <PickerControl value={value} options={times} accessibilityLabel="Hour" onChange={choose} />;
}

const getRow = (time: string) => screen.getByRole('button', { name: `Hour, ${time}` });
const getChosenRow = () => screen.queryByRole('button', { pressed: true })?.getAttribute('aria-label');

describe.each([390, 1024])('in a window %i wide', (width) => {
  beforeEach(() => setWindowSize(width));

  test('a press chooses a row', () => {
    render(<Example initialValue="12:00PM" />);
    fireEvent.click(getRow('12:30PM'));
    expect(onChange.mock.calls).toEqual([['12:30PM']]);
    expect(getChosenRow()).toBe('Hour, 12:30PM');
  });

  test('the arrow keys move one row and stop at the last', () => {
    render(<Example initialValue="12:15PM" />);
    act(() => getRow('12:15PM').focus());
    fireEvent.keyDown(getRow('12:15PM'), { key: 'ArrowDown' });
    expect(getChosenRow()).toBe('Hour, 12:30PM');
    expect(document.activeElement).toBe(getRow('12:30PM'));

    fireEvent.keyDown(getRow('12:30PM'), { key: 'ArrowDown' });
    expect(onChange).toHaveBeenCalledTimes(1);
  });

  test('the keyboard finds a way in while nothing is chosen', () => {
    render(<Example />);
    expect(screen.getAllByRole('button').map((row) => row.tabIndex)).toEqual([0, -1, -1]);
  });
});
