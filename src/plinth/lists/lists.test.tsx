/*
 * Tests the rows and the select list in a rendered DOM, finding controls by accessible role and
 * name, so a lost name or role fails a test too. Clicks go to mock callbacks, whose calls are then
 * compared with what the user would have chosen.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';

import { ListActionPressable } from './ListActionPressable';
import { ListActionCollapsible, ListActionStepper, ListActionSwitch } from './ListActionRows';
import { SelectList } from './select-list/SelectList';

// Restores the clock even after a failed test, so fake timers can't leak into the next one.
afterEach(() => jest.useRealTimers());

it('opens what lies below a row, and closes it', async () => {
  jest.useFakeTimers();
  const onChange = jest.fn();
  render(
    <ListActionCollapsible title="Lobby" text="Drop-off at 12:15PM" onChange={onChange}>
      <Text>On the shelf</Text>
    </ListActionCollapsible>,
  );
  // The pattern matches only the start of the name, which leaves room for the row's text after the
  // title. Asking for expanded false also proves that the row starts closed.
  const row = screen.getByRole('button', { name: /^Lobby/, expanded: false });
  // The first pass opens the row and expects one match and a last call of true; the second closes
  // it and expects no match and false.
  for (const isOpen of [true, false]) {
    fireEvent.click(row);
    // Runs out the pending timers inside act, so that the updates they cause are rendered before
    // the checks.
    await act(() => jest.runAllTimersAsync());
    expect(screen.queryAllByText('On the shelf')).toHaveLength(isOpen ? 1 : 0);
    expect(onChange.mock.lastCall).toEqual([isOpen]);
  }
});

it('names a row and its control by its title', () => {
  const onPress = jest.fn();
  render(
    <>
      <ListActionPressable title="Delivery preferences" onPress={onPress} />
      <ListActionSwitch title="Utensils" value onChange={onPress} />
      <ListActionStepper title="Guests" value={2} onIncrement={onPress} onDecrement={onPress} />
    </>,
  );
  fireEvent.click(screen.getByRole('button', { name: 'Delivery preferences' }));
  fireEvent.click(screen.getByRole('switch', { name: 'Utensils' }));
  // Button and switch share one mock, so their two clicks add up to 2. The stepper isn't clicked.
  expect(onPress).toHaveBeenCalledTimes(2);
  // The group holds the value as its only text, so the title names it without being inside it.
  expect(screen.getByRole('group', { name: 'Guests' }).textContent).toBe('2');
});

it('reports a picked option, the selected one too', () => {
  const onSelect = jest.fn();
  render(
    <SelectList.Container>
      {['pickup', 'delivery'].map((value) => (
        <SelectList.Option
          key={value}
          value={value}
          label={value}
          isSelected={value === 'pickup'}
          onSelect={onSelect}
        />
      ))}
    </SelectList.Container>,
  );
  // The checked filter tests the state along with the click. isSelected is fixed here, so neither
  // click changes what is selected.
  fireEvent.click(screen.getByRole('radio', { name: 'pickup', checked: true }));
  fireEvent.click(screen.getByRole('radio', { name: 'delivery', checked: false }));
  expect(onSelect.mock.calls).toEqual([['pickup'], ['delivery']]);
});
