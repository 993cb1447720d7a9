/*
 * Tests how `IconLink` combines its disabled, loading and `ariaDisabled` states: whether presses
 * arrive, what screen readers are told and which color the icon takes.
 */
import { fireEvent, render, screen } from '@testing-library/react';

import { IconLink, type IconLinkProps } from './IconLink';

const getButton = () => screen.getByRole('button', { name: 'Close' });

// The number is how many presses get through after one click. The last case differs from
// `disabled` in just that: it is announced as disabled, yet the press arrives.
it.each<[string, Partial<IconLinkProps>, number, { disabled?: boolean; busy: boolean }]>([
  ['takes presses', {}, 1, { busy: false }],
  ['takes none while disabled', { disabled: true }, 0, { disabled: true, busy: false }],
  ['takes none while it loads', { isLoading: true }, 0, { disabled: true, busy: true }],
  ['takes presses though it says it is disabled', { ariaDisabled: true }, 1, { disabled: true, busy: false }],
])('%s', (_, props, presses, { disabled, busy }) => {
  const onPress = jest.fn();
  render(<IconLink name="IconClose" aria-label="Close" onPress={onPress} {...props} />);
  fireEvent.click(getButton());
  expect(onPress).toHaveBeenCalledTimes(presses);
  // The `busy` filter also treats a missing `aria-busy` as false, so this holds for buttons that
  // never load.
  expect(screen.getByRole('button', { busy })).toBe(getButton());
  expect(getButton().getAttribute('aria-disabled')).toBe(disabled ? 'true' : null);
});

it.each<[string, Partial<IconLinkProps>, string]>([
  ['its palette at rest', {}, 'rgba(72, 77, 72, 1)'],
  ['its palette while disabled', { disabled: true }, 'rgba(14, 21, 14, 0.24)'],
  ['its own colour even while disabled', { disabled: true, color: 'red' }, 'red'],
])('draws the icon in %s', (_, props, color) => {
  render(<IconLink name="IconClose" aria-label="Close" {...props} />);
  // `IconClose` is drawn as a line, so its color is in `stroke`.
  expect(getButton().querySelector('path')?.getAttribute('stroke')).toBe(color);
});
