/*
 * Runs one scenario against both bars, with a small screen component that keeps the open tab's id,
 * and checks presses, panels and arrow keys.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';

import { BodyText } from '../text/texts';
import { Tabs } from './Tabs';

const tabs = [
  { id: 'orders', panelId: 'orders-panel', label: 'Orders' },
  { id: 'group', panelId: 'group-panel', label: 'Group orders', isDisabled: true },
  { id: 'favorites', panelId: 'favorites-panel', label: 'Favorites' },
];

const onChange = jest.fn();

function Example({ bar: Bar }: { bar: typeof Tabs.Bar | typeof Tabs.ButtonBar }) {
  const [activeTabId, setActiveTabId] = useState('orders');
  // The mock records the call and passes the id on to state; mockReset removes this implementation
  // between cases, and rendering sets it again.
  onChange.mockImplementation(setActiveTabId);
  return (
    <>
      <Bar tabs={tabs} activeTabId={activeTabId} onChange={onChange} />
      {tabs.map(({ id, panelId, label }) => (
        <Tabs.Panel key={id} tabId={id} panelId={panelId} isActive={id === activeTabId}>
          <BodyText>{`Your ${label}`}</BodyText>
        </Tabs.Panel>
      ))}
    </>
  );
}

it.each([
  ['underlined', Tabs.Bar],
  ['button', Tabs.ButtonBar],
])('opens %s tabs by press and by arrow key', (_, bar) => {
  onChange.mockReset();
  render(<Example bar={bar} />);
  const getTab = (name: string) => screen.getByRole('tab', { name });
  const getPanel = () => screen.getByRole('tabpanel');

  // Orders is already open and Group orders is disabled, so neither press may report.
  fireEvent.click(getTab('Orders'));
  fireEvent.click(getTab('Group orders'));
  expect(onChange).not.toHaveBeenCalled();

  fireEvent.click(getTab('Favorites'));
  expect(screen.getByRole('tab', { selected: true })).toBe(getTab('Favorites'));
  expect(getPanel().textContent).toBe('Your Favorites');
  expect(getPanel().id).toBe(getTab('Favorites').getAttribute('aria-controls'));

  // fireEvent wraps itself in act, a bare focus() does not.
  act(() => getTab('Favorites').focus());
  // The disabled tab is not counted: Favorites is at position 1 of 2, and (1 - 1 + 2) % 2 = 0 is
  // Orders.
  fireEvent.keyDown(getTab('Favorites'), { key: 'ArrowLeft' });
  expect(document.activeElement).toBe(getTab('Orders'));
  expect(getPanel().textContent).toBe('Your Orders');
  // A key without a target changes nothing, so the calls still end with orders.
  fireEvent.keyDown(getTab('Orders'), { key: 'a' });
  expect(onChange.mock.calls).toEqual([['favorites'], ['orders']]);
});
