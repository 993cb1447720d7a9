/*
 * Tests the picker in both of its layouts: at a width of 390 it is a wheel, at 1024 a scrolling
 * list. Presses and arrow keys have to act alike in both, so those tests run once for each width.
 * Dragging has to differ, and scrolling to a choice from outside concerns the list alone.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';

import { setWindowSize } from '../theme/setWindowSize';
import { PickerControl } from './PickerControl';

const times = ['12:00PM', '12:15PM', '12:30PM'].map((label) => ({ value: label, label }));

const onChange = jest.fn();
beforeEach(() => onChange.mockClear());

/**
 * Feeds the choice back as value, as the picker doesn't keep it, and passes it on to the mock for
 * counting.
 */
function Example({ initialValue }: { initialValue?: string }) {
  const [value, setValue] = useState(initialValue);
  const choose = (time: string) => {
    setValue(time);
    onChange(time);
  };
  return <PickerControl value={value} options={times} accessibilityLabel="Hour" onChange={choose} />;
}

const getRow = (time: string) => screen.getByRole('button', { name: `Hour, ${time}` });
/**
 * Gives undefined when no row is pressed.
 */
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

    // The focus is on the last row now, so this key has nowhere to go and the count stays at the 1
    // of the first key.
    fireEvent.keyDown(getRow('12:30PM'), { key: 'ArrowDown' });
    expect(onChange).toHaveBeenCalledTimes(1);
  });

  test('the keyboard finds a way in while nothing is chosen', () => {
    render(<Example />);
    // One row at a time is in the tab order. With nothing chosen it is the first, or Tab would
    // skip the picker.
    expect(screen.getAllByRole('button').map((row) => row.tabIndex)).toEqual([0, -1, -1]);
  });
});

describe('a finger that is dragged over the rows', () => {
  // jsdom doesn't support pointer capture.
  Object.assign(Element.prototype, {
    setPointerCapture() {},
    releasePointerCapture() {},
    hasPointerCapture: () => false,
  });

  // The finger goes up by 60 px in two moves, the first of them small.
  const path = [
    ['pointerdown', 0],
    ['pointermove', -10],
    ['pointermove', -60],
    ['pointerup', -60],
  ] as const;

  test.each([
    ['turns a wheel', 390, 1],
    ['only scrolls a list', 1024, 0],
  ])('%s', async (_, width, choices) => {
    setWindowSize(width);
    render(<Example initialValue="12:00PM" />);
    for (const [type, clientY] of path) {
      const event = new MouseEvent(type, { bubbles: true, clientY, buttons: 1 });
      // A MouseEvent carries no pointer fields, so they are added by hand. Each event gets its own
      // awaited act, so that its updates are done before the next.
      await act(async () => fireEvent(getRow('12:00PM'), Object.assign(event, { pointerId: 1, pointerType: 'touch' })));
    }
    expect(onChange).toHaveBeenCalledTimes(choices);
  });
});

test('a list brings a row into view that is chosen from outside', () => {
  setWindowSize(1024);
  const hours = Array.from({ length: 20 }, (_, hour) => ({ value: hour, label: `${hour}:00` }));
  const { container, rerender } = render(<PickerControl value={0} options={hours} onChange={onChange} />);
  // Takes the largest offset of all elements, so the test needn't know which one scrolls.
  const getOffset = () => Math.max(...Array.from(container.querySelectorAll('*'), ({ scrollTop }) => scrollTop));
  expect(getOffset()).toBe(0);
  rerender(<PickerControl value={12} options={hours} onChange={onChange} />);
  // One top offset plus twelve steps of row height and gap.
  expect(getOffset()).toBe(552);
});
