/*
 * Tests the grouped picker through what a user can press and hear. Each test starts with the
 * dialogue open at Today, 1:00PM, turns the left wheel to another group, and then submits,
 * dismisses or changes the options. The accessible names carry much of the checking, since the
 * trigger's name shows the submitted choice and the pressed rows show the pending one.
 */
import { fireEvent, type RenderResult, render, screen } from '@testing-library/react';
import { useState } from 'react';

import { PickersGroup } from './PickersGroup';

/**
 * Sunday is empty on purpose, for the tests of a group without options.
 */
const times = {
  Today: [
    { value: 't12', label: '12:00PM' },
    { value: 't13', label: '1:00PM' },
  ],
  Sunday: [],
  Monday: [{ value: 'm11', label: '11:00AM' }],
};

const onSubmit = jest.fn();

/**
 * Plays the parent that stores the submitted value, so the trigger's text can change. Its groups
 * can be replaced by a rerender while the picker is open.
 */
function Example({ groups = times }) {
  const [value, setValue] = useState('t13');
  const submit = (time: string) => {
    setValue(time);
    onSubmit(time);
  };
  return (
    <PickersGroup
      optionsGroups={groups}
      value={value}
      onSubmit={submit}
      label="Pickup time"
      accessibilityLabel="Time"
      accessibilityLabelLeft="Day"
      accessibilityLabelRight="Hour"
    />
  );
}

/**
 * getByRole throws unless exactly one button has this full name, so each press also checks that
 * the button is there.
 */
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
/**
 * Gives the visible text, "Today" rather than "Day, Today", with the left wheel's row first.
 */
const getChosenRows = () => screen.queryAllByRole('button', { pressed: true }).map((row) => row.textContent);

let view: RenderResult;

beforeEach(() => {
  // The mock is shared, so calls from an earlier test would otherwise still count.
  onSubmit.mockClear();
  view = render(<Example />);
  press('Time, Today, 1:00PM');
});

test('another group brings its first option, which counts once it is submitted', () => {
  expect(getChosenRows()).toEqual(['Today', '1:00PM']);
  press('Day, Monday');
  expect(getChosenRows()).toEqual(['Monday', '11:00AM']);
  // The trigger keeps the old time until the choice is submitted.
  expect(screen.getByRole('button', { name: 'Time, Today, 1:00PM', expanded: true })).toBeTruthy();

  press('Submit');
  expect(onSubmit.mock.calls).toEqual([['m11']]);
  expect(screen.getByRole('button', { name: 'Time, Monday, 11:00AM', expanded: false })).toBeTruthy();
});

test('what is dismissed is forgotten', () => {
  press('Day, Sunday');
  press('dismiss dialog');
  expect(onSubmit).not.toHaveBeenCalled();
  press('Time, Today, 1:00PM');
  expect(getChosenRows()).toEqual(['Today', '1:00PM']);
});

test('an empty group can be looked at but not submitted', () => {
  press('Day, Sunday');
  expect(getChosenRows()).toEqual(['Sunday']);
  press('Submit');
  expect(onSubmit).not.toHaveBeenCalled();
  expect(screen.getByRole('dialog')).toBeTruthy();
});

test('a group still offers what is left of it when the option that was turned to has gone', () => {
  press('Day, Monday');
  // The value m11 is now in no group, so only the stored name Monday keeps the right wheel on that
  // group.
  view.rerender(<Example groups={{ ...times, Monday: [{ value: 'm12', label: '12:15PM' }] }} />);
  press('Hour, 12:15PM');
  press('Submit');
  expect(onSubmit.mock.calls).toEqual([['m12']]);
});
