/*
 * Checks how buttons look, what they are called and when they take presses. The pure functions are
 * called directly with tables of states, and the components are rendered to the DOM and found
 * mostly by role and name, as assistive technology would find them. Presses are simulated events,
 * counted by mock callbacks.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';

import { BackButton } from './BackButton';
import { Button, getButtonLook } from './Button';
import { ButtonBag } from './ButtonBag';
import { ButtonFluid } from './ButtonFluid';
import { ButtonGroup } from './ButtonGroup';
import { ButtonZoom } from './ButtonZoom';
import { isPressy } from './isPressy';

// A reported `hovered` wins even when it is false, so the second row isn't pressed. Null counts as
// not reported and falls back to `pressed`.
it.each([
  [{ pressed: true }, true],
  [{ pressed: true, hovered: false }, false],
  [{ pressed: false, hovered: true }, true],
  [{ pressed: true, hovered: null }, true],
  [{}, false],
])('tells from %j whether a button looks pressed', (state, isPressed) => {
  expect(isPressy(state)).toBe(isPressed);
});

// The first row shows that disabled outranks pressed. The last expects no color, because `outline`
// names none in `contentColors` for rest or press.
it.each([
  ['white', { disabled: true, pressed: true }, 'rgba(14, 21, 14, 0.08)', 'rgba(14, 21, 14, 0.4)'],
  ['lime', { disabled: true, pressed: false }, 'rgba(230, 255, 85, 1)', 'rgba(14, 21, 14, 0.4)'],
  ['muted', { disabled: false, pressed: true }, 'rgba(14, 21, 14, 0.08)', 'rgba(0, 71, 60, 1)'],
  ['outline', { disabled: false, pressed: true }, 'rgba(45, 107, 82, 0.08)', undefined],
] as const)('colours a %s button by its state: %j', (palette, states, ground, color) => {
  const look = getButtonLook(palette, 'medium', states);
  expect([look.box.backgroundColor, look.color]).toEqual([ground, color]);
});

it('takes no presses while loading, says so, and keeps the focus and its resting look', () => {
  const onPress = jest.fn();
  render(
    <Button isLoading onPress={onPress} accessibilityLabel="Pay">
      Pay now
    </Button>,
  );
  // While loading, the name `loading...` takes the place of the given label `Pay`.
  const button = screen.getByRole('button', { name: 'loading...' });
  // An element with the native `disabled` attribute couldn't take the focus, so this holds only
  // while the button is disabled through ARIA alone.
  act(() => button.focus());
  expect(document.activeElement).toBe(button);
  fireEvent.click(button);
  expect(onPress).not.toHaveBeenCalled();
  expect([button.ariaBusy, button.ariaDisabled]).toEqual(['true', 'true']);
  // This is `KALE`, a resting ground; the common disabled look would give `rgba(14, 21, 14,
  // 0.08)`.
  expect(getComputedStyle(button.children[0] as Element).backgroundColor).toBe('rgb(0, 71, 60)');
  // A hidden label still takes up its space, so the button doesn't shrink while it loads.
  expect(getComputedStyle(screen.getByText('Pay now').parentElement as Element).visibility).toBe('hidden');
});

it('lets a thumb find the smallest button', () => {
  render(<Button size="xsmall">Edit</Button>);
  const { paddingTop, marginTop } = getComputedStyle(screen.getByRole('button'));
  // The padding widens the area that takes presses, and the negative margin takes the same 9 px
  // back from the layout.
  expect([paddingTop, marginTop]).toEqual(['9px', '-9px']);
});

it('lets a guest choose another value of a group, not the same again', () => {
  const onChange = jest.fn();
  const items = [
    { value: 'home', label: 'Home', helperText: 'Leave at the door' },
    { value: 'work', label: 'Work' },
    { value: 'other', label: 'Other', disabled: true },
  ];
  const { rerender } = render(<ButtonGroup value="work" items={items} onChange={onChange} />);
  const home = screen.getByRole('radio', { name: 'Home' });
  expect(home.getAttribute('aria-describedby')).toBe(screen.getByText('Leave at the door').id);
  // Only Home reports: Work is already active and Other is disabled.
  for (const radio of screen.getAllByRole('radio')) fireEvent.click(radio);
  // Accounts for the second `home`. The group's `value` is still `work`, since nothing rendered it
  // anew, so Home can be chosen again.
  fireEvent.keyDown(home, { key: ' ' });
  expect(onChange.mock.calls).toEqual([['home'], ['home']]);
  expect(screen.getByRole('radio', { checked: true }).textContent).toBe('Work');

  // An explicit false for the whole group overrides the item's own `disabled: true`.
  rerender(<ButtonGroup value="work" items={items} onChange={onChange} isDisabled={false} />);
  fireEvent.click(screen.getByRole('radio', { name: 'Other' }));
  expect(onChange).toHaveBeenLastCalledWith('other');
});

// An empty bag draws no button at all. The text joins label and count without a space, and from 10
// on the count reads `9+`.
it.each([
  [0, null],
  [9, 'View bag9'],
  [10, 'View bag9+'],
])('counts %i things in the bag', (bagCount, text) => {
  render(<ButtonBag bagCount={bagCount}>View bag</ButtonBag>);
  expect(screen.queryByRole('button')?.textContent ?? null).toBe(text);
});

// `accessibilityLabel` goes before `label`, and `Go back` is used when both are missing.
it.each([
  [{}, 'Go back'],
  [{ label: 'Menu' }, 'Menu'],
  [{ label: 'Menu', accessibilityLabel: 'Back to the menu' }, 'Back to the menu'],
])('names the way back by %j', (props, name) => {
  render(<BackButton {...props} />);
  expect(screen.getByTestId('ot-back-button').getAttribute('aria-label')).toBe(name);
});

it('names the two ways to zoom', () => {
  render(<ButtonZoom zoomOutProps={{ accessibilityLabel: 'Whole city' }} />);
  expect(screen.getAllByRole('button').map((button) => button.getAttribute('aria-label'))).toEqual([
    'Zoom In',
    'Whole city',
  ]);
});

// Unlike `Button`, a loading bar still calls `onPress`. The single call counted at the end is that
// of the busy bar.
it('takes presses on a bar that is busy, and none on one that is disabled', () => {
  const onPress = jest.fn();
  const { rerender } = render(<ButtonFluid.Pressable isLoading onPress={onPress} />);
  fireEvent.click(screen.getByRole('button'));
  rerender(<ButtonFluid.Pressable disabled onPress={onPress} />);
  fireEvent.click(screen.getByRole('button'));
  expect(onPress).toHaveBeenCalledTimes(1);
});
