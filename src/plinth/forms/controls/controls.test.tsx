/*
 * Drives the select and the birthday picker as a guest would, by pressing buttons found by their
 * accessible names. The window's width is set before rendering, since it decides between the
 * drop-down list and the wheels.
 */
import { fireEvent, render, screen } from '@testing-library/react';

import { setWindowSize } from '../../theme/setWindowSize';
import { BirthdayPicker } from './BirthdayPicker';
import { ResponsiveSelect } from './ResponsiveSelect';

const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
/**
 * Returns the visible texts in page order, so the assertions check the order of the rows as well.
 */
const getRows = (name: RegExp) => screen.getAllByRole('button', { name }).map((row) => row.textContent);

describe('a responsive select', () => {
  // Shared by the tests below with no reset in this block. Only the last of them leads to a call,
  // which is why its list of calls holds a single entry.
  const onSelect = jest.fn();
  const lunch = [
    { value: 'noon', label: '12:00PM' },
    { value: 'one', label: '1:00PM', disabled: true },
  ];
  // Sunday copies the disabled 1:00PM and replaces only its value, so it has nothing that can be
  // chosen.
  const groups = {
    ASAP: [{ value: 'asap', label: '' }],
    Today: lunch,
    Sunday: [{ ...lunch[1], value: 'sunday', label: '1:00PM' }],
  };

  it('lists all options of all groups where there is room', () => {
    setWindowSize(1024);
    render(<ResponsiveSelect options={groups} value="asap" accessibilityLabel="Time" onSelect={onSelect} />);
    press('Time');
    // The comma in the pattern leaves out the trigger, whose name is just "Time".
    expect(getRows(/^Time, /)).toEqual(['ASAP', 'Today, 12:00PM', 'Today, 1:00PM', 'Sunday, 1:00PM']);
    // A disabled row is listed here, but pressing it must not select it.
    press('Time, Today, 1:00PM');
    expect(onSelect).not.toHaveBeenCalled();
  });

  it('has a wheel for the groups and one for what can be chosen in them on a phone', () => {
    setWindowSize(390);
    render(
      <ResponsiveSelect
        options={groups}
        value="noon"
        accessibilityLabel="Time"
        accessibilityLabelLeftGroup="Day"
        accessibilityLabelRightGroup="Hour"
        onSelect={onSelect}
      />,
    );
    press('Time, Today, 12:00PM');
    // The value "noon" turns the left wheel to Today, whose 1:00PM is dropped as disabled. Sunday
    // stays although its own list is now empty.
    expect([getRows(/^Day/), getRows(/^Hour/)]).toEqual([['ASAP', 'Today', 'Sunday'], ['12:00PM']]);
  });

  it.each([390, 1024])('stays closed while it is disabled, %d wide', (width) => {
    setWindowSize(width);
    render(<ResponsiveSelect disabled options={lunch} value="noon" accessibilityLabel="Time" onSelect={onSelect} />);
    const trigger = screen.getByRole('button', { name: /^Time/ });
    fireEvent.click(trigger);
    // The trigger being the only button left proves that neither a list nor a dialog has opened.
    expect([trigger.ariaDisabled, screen.getAllByRole('button')]).toEqual(['true', [trigger]]);
  });

  // "one" is disabled and so is filtered out before the wheel gets its options. Submitting does
  // nothing until a row is chosen, and the dialog stays open for that.
  it('does not submit a value that is no longer among the options', () => {
    setWindowSize(390);
    render(<ResponsiveSelect options={lunch} value="one" accessibilityLabel="Time" onSelect={onSelect} />);
    press('Time');
    press('Submit');
    expect(onSelect).not.toHaveBeenCalled();
    press('Time, 12:00PM');
    press('Submit');
    expect(onSelect.mock.calls).toEqual([['noon']]);
  });
});

describe('a birthday', () => {
  const monthNames = ['January', 'February', 'March'];
  const onChange = jest.fn();

  beforeEach(() => jest.clearAllMocks());

  const renderPicker = (value: string) =>
    render(
      <BirthdayPicker
        accessibilityLabel="Birthday"
        monthLabel="Month"
        dayLabel="Day"
        {...{ monthNames, value, onChange }}
      />,
    );

  // January 31 has no match in February, whose length counts as 29, so the day drops from 31 to
  // 29.
  it('keeps within the month that is turned to', () => {
    renderPicker('1/31');
    press('Birthday, January 31');
    press('Month, February');
    press('Submit');
    expect(onChange.mock.calls).toEqual([['02/29']]);
  });

  // "13/1" names a month of length 0 and "2/30" a day beyond 29, so neither can be read. The
  // wheels then stand on January 1, and choosing only day 7 gives "01/07".
  it.each(['', '13/1', '2/30'])('starts with the first day of the year where there is none: %j', (value) => {
    renderPicker(value);
    press('Birthday, Month / Day');
    press('Day, 7');
    press('Submit');
    expect(onChange.mock.calls).toEqual([['01/07']]);
  });
});
