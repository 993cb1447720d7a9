/*
 * Checks what a press on a link does, when a link is left without a role, which colour wins, and
 * what a phone link passes on. Both ways of opening an address are mocked, so nothing leaves the
 * test. Handlers and opened addresses write to one shared list, whose order shows which came
 * first.
 */
import { fireEvent, render, screen } from '@testing-library/react';

import { openUrl } from '@/device/links/openUrl';

import { openWebPage } from './openWebPage';
import { PhoneLink } from './PhoneLink';
import { getConditionalStyles, TextLink } from './TextLink';

jest.mock('./openWebPage');
jest.mock('@/device/links/openUrl');

const events: string[] = [];
beforeEach(() => {
  events.length = 0;
  // `push` returns the new length, which is above 0, so the mock resolves to `true` as for a page
  // that did open.
  jest
    .mocked(openWebPage)
    .mockReset()
    .mockImplementation(async (url) => events.push(url) > 0);
});

const page = 'https://ostrel.example/terms';

it.each([
  ['calls the handler, then opens the address', { href: page, onPress: () => events.push('press') }, ['press', page]],
  ['only calls the handler without an address', { href: '#', onPress: () => events.push('press') }, ['press']],
])('%s', (_, props, expected) => {
  render(<TextLink {...props}>Terms</TextLink>);
  // `click` returns `false` once `preventDefault` was called. The handler and the call that opens
  // the page both run before the first `await` pauses, so the list can be read right away.
  const isDefaultKept = fireEvent.click(screen.getByRole('link', { name: 'Terms' }));
  expect(events).toEqual(expected);
  expect(isDefaultKept).toBe(false);
});

it.each([
  ['is disabled', { href: page, disabled: true }],
  ['leads nowhere', {}],
])('leaves presses alone when it %s', (_, props) => {
  // Stands in the element around the link, which must still get the press when the link has
  // nothing to do.
  const onAreaPress = jest.fn();
  render(
    // biome-ignore lint/a11y: stands for the pressable area around the link
    <div onClick={onAreaPress}>
      <TextLink {...props}>Terms</TextLink>
    </div>,
  );
  fireEvent.click(screen.getByText('Terms'));
  expect(screen.queryByRole('link')).toBeNull();
  expect(events).toEqual([]);
  expect(onAreaPress).toHaveBeenCalled();
});

// Each case hovers the link. Disabled wins over active, active wins over hover, and without
// anything to press the colour at rest stays.
it.each([
  [{ disabled: true, active: true }, 'rgba(14, 21, 14, 0.24)'],
  [{ active: true }, 'rgba(45, 107, 82, 1)'],
  [{}, 'rgba(171, 55, 38, 0.4)'],
  [{ hasOnPress: false }, 'rgba(171, 55, 38, 1)'],
])('colours a hovered link by %j', (flags, color) => {
  const allFlags = { hasOnPress: true, active: false, disabled: false, ...flags };
  expect(getConditionalStyles({ isFocused: false, isHovered: true }, 'caution', allFlags)).toEqual({ color });
});

it('hands a number to the phone', () => {
  render(
    <PhoneLink protocol="tel" phoneNumber="+14155552671">
      Call the courier
    </PhoneLink>,
  );
  fireEvent.click(screen.getByRole('link'));
  expect(openUrl).toHaveBeenCalledWith('tel:+14155552671', 'Something went wrong, try again later.');
  expect(openWebPage).not.toHaveBeenCalled();
});
