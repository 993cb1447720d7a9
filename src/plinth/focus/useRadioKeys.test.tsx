import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';

import { RadioGroup } from '../choices/RadioGroup';
import { RadioItem } from '../choices/RadioItem';
import { SelectList } from '../lists/select-list/SelectList';

const settle = () => act(async () => {});
const press = (key: string) => fireEvent.keyDown(document.activeElement ?? document.body, { key });
const getTabStops = () =>
  screen.getAllByRole('radio').flatMap(({ tabIndex, textContent }) => (tabIndex < 0 ? [] : [textContent]));

function Portions({ initial }: { initial?: string }) {
  const [portion, setPortion] = useState(initial);
  return (
    <RadioGroup>
      {['Light', 'Regular', 'Sold out', 'Extra'].map((name) => (
        <RadioItem
          key={name}
          value={name}
          label={name}
          isSelected={name === portion}
          isDisabled={name === 'Sold out'}
          onPress={setPortion}
        />
      ))}
    </RadioGroup>
  );
}

it('is one stop for the tab key, and the arrow keys choose round the group', async () => {
  render(<Portions initial="Regular" />);
  expect(getTabStops()).toEqual(['Regular']);
  act(() => screen.getByRole('radio', { name: 'Regular' }).focus());
  for (const [key, name] of [
    ['ArrowRight', 'Extra'],
    ['ArrowDown', 'Light'],
    ['ArrowUp', 'Extra'],
    ['ArrowLeft', 'Regular'],
  ] as const) {
    press(key);
    await settle();
    expect([screen.getByRole('radio', { checked: true }).textContent, getTabStops()]).toEqual([name, [name]]);
    expect(document.activeElement?.textContent).toBe(name);
  }
});

it('begins at the first one while nothing is chosen', () => {
  render(<Portions />);
  expect(getTabStops()).toEqual(['Light']);
});

it('only leads to the options of a list that closes with the choice', () => {
  const onSelect = jest.fn();
  render(
    <SelectList.Container>
      {['Pickup', 'Delivery'].map((name) => (
        <SelectList.Option key={name} value={name} label={name} isSelected={name === 'Pickup'} onSelect={onSelect}>
          <SelectList.OptionLabel>{name}</SelectList.OptionLabel>
        </SelectList.Option>
      ))}
    </SelectList.Container>,
  );
  act(() => screen.getByRole('radio', { name: 'Pickup' }).focus());
  press('ArrowDown');
  expect([document.activeElement?.textContent, onSelect.mock.calls]).toEqual(['Delivery', []]);
  press(' ');
  expect(onSelect.mock.calls).toEqual([['Delivery']]);
});
