/*
 * Tests the ledger as a user sees it: the text of its rows, their colours, and the explanation
 * behind a label. The window's width is set before rendering to choose between the dialog and the
 * tooltip.
 */
import { fireEvent, render, screen, within } from '@testing-library/react';

import { setWindowSize } from '../theme/setWindowSize';
import { Ledger, type LedgerEntry } from './Ledger';

/**
 * `textContent` puts nothing between label and amount, hence "Subtotal$31.40".
 */
const getRows = () => screen.getAllByRole('listitem').map((row) => row.textContent);

const subtotal = { label: 'Subtotal', amount: '$31.40' };
const cityFee = { label: 'Service fee', amount: '$0.50', helperText: 'Asked for by the city.' };
const kitchenFee = { label: 'Service fee', amount: '$1.95' };

it('keeps every price while rows with the same name come and go', () => {
  // React reports duplicate keys through `console.error`. The spy keeps the output quiet and lets
  // the test check that no such report came.
  const logError = jest.spyOn(console, 'error').mockImplementation();
  const { rerender } = render(<Ledger items={[subtotal, false, cityFee, kitchenFee]} />);
  expect(getRows()).toEqual(['Subtotal$31.40', 'Service fee$0.50', 'Service fee$1.95']);
  // The same entry now stands first and last. The three service fees get the numbers 0, 1 and 2,
  // so their keys still differ.
  rerender(<Ledger items={[kitchenFee, subtotal, null, cityFee, kitchenFee]} />);
  expect(getRows()).toEqual(['Service fee$1.95', 'Subtotal$31.40', 'Service fee$0.50', 'Service fee$1.95']);
  rerender(<Ledger items={[kitchenFee, undefined]} />);
  expect(getRows()).toEqual(['Service fee$1.95']);
  expect(logError).not.toHaveBeenCalled();
  logError.mockRestore();
});

// The first case sets both options: a given palette wins, because `isInvalid` only chooses the
// default. Label and amount must share the colour.
it.each<[string, Partial<LedgerEntry>, string]>([
  ['a saving', { palette: 'success', isInvalid: true }, 'rgb(13, 110, 76)'],
  ['an invalid amount', { isInvalid: true }, 'rgb(171, 55, 38)'],
])('colours %s', (_, look, color) => {
  render(<Ledger items={[{ label: 'Tip', amount: ['$3.00', '40 points'], ...look }]} />);
  expect(getComputedStyle(screen.getByText('$3.00 + 40 points')).color).toBe(color);
  expect(getComputedStyle(screen.getByText('Tip')).color).toBe(color);
});

it('explains a row in a dialog on a phone', () => {
  // This width has to fall into the `isXS` breakpoint, or a tooltip would open instead.
  setWindowSize(390);
  render(<Ledger items={[subtotal, cityFee]} />);
  fireEvent.click(screen.getByRole('button', { name: 'Service fee, Toggle helper text' }));
  const dialog = within(screen.getByRole('dialog', { name: 'Service fee' }));
  expect(dialog.queryByText(cityFee.helperText)).not.toBeNull();
  // "Got it" is the default dismiss label, as the entries can't set one themselves.
  fireEvent.click(dialog.getByRole('button', { name: 'Got it' }));
  expect(screen.queryByRole('dialog')).toBeNull();
});

it('explains a row beside it on a wider screen', () => {
  setWindowSize(1024);
  render(<Ledger items={[cityFee]} />);
  // The tooltip's trigger mode is `hover`, yet a click has to open it too.
  fireEvent.click(screen.getByRole('button', { name: 'Service fee, Toggle helper text' }));
  expect(screen.queryByText(cityFee.helperText)).not.toBeNull();
  expect(screen.queryByRole('dialog')).toBeNull();
});
