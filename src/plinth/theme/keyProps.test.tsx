/*
 * Draws pressable elements with the role of a link and counts how often the enter key presses
 * them: once without an address, and not at all with one, since the browser follows that itself.
 */
import { fireEvent, render, screen } from '@testing-library/react';

import { Button } from '../buttons/Button';
import { IconLink } from '../icons/IconLink';
import { ListActionPressable } from '../lists/ListActionPressable';

const onPress = jest.fn();
const props = { accessibilityRole: 'link', accessibilityLabel: 'Addresses', onPress } as const;
const address = { href: '/account/addresses' };

it.each([
  ['a button that leads somewhere', () => <Button {...props} />, 1],
  ['an icon that leads somewhere', () => <IconLink {...props} name="IconArrowRight" />, 1],
  ['a row that leads somewhere', () => <ListActionPressable {...props} title="Addresses" />, 1],
  ['nothing that the browser follows by itself', () => <Button {...props} {...address} />, 0],
])('follows with the enter key %s', (_, draw, times) => {
  // The cases share one mock, so calls from the case before would be counted too.
  onPress.mockClear();
  render(draw());
  const element = screen.getByRole('link', { name: 'Addresses' });
  fireEvent.keyDown(element, { key: 'Enter' });
  // Stands for a key that is held down, which must not press again.
  fireEvent.keyDown(element, { key: 'Enter', repeat: true });
  fireEvent.keyUp(element, { key: 'Enter' });
  expect(onPress).toHaveBeenCalledTimes(times);
});
