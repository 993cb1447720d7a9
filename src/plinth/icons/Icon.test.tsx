/*
 * Tests `Icon` through the DOM it renders: which drawing a name leads to, its colors, its size,
 * and what screen readers and the log get. `draw` renders one icon and returns its measurable
 * attributes for the tables of cases.
 */
import { render, screen } from '@testing-library/react';

import { logger } from '@/common/logger/logger';

import { allIcons, type IconName } from './allIcons';
import { Icon, type IconProps } from './Icon';

function draw(props: IconProps) {
  const { unmount } = render(<Icon role="img" aria-label="Icon" {...props} />);
  const icon = screen.getByRole('img', { name: 'Icon' });
  // A line carries its color in `stroke` and has the fill `none`, whereas a shape carries it in
  // `fill`. Reading the right one lets both kinds be compared alike.
  const inks = [...icon.querySelectorAll('path')].map((path) =>
    path.getAttribute(path.getAttribute('fill') === 'none' ? 'stroke' : 'fill'),
  );
  const result = { width: icon.getAttribute('width'), height: icon.getAttribute('height'), inks };
  // Removed at once, so that a further call in the same test would still find a single icon.
  unmount();
  return result;
}

it.each<[IconName, IconName]>([
  ['IconLinkBack', 'IconArrowLeft'],
  ['IconFb', 'IconFacebook'],
  ['IconScan', 'IconBadgeScan'],
  ['IconSuccess', 'IconBadgeMinus'],
])('draws %s as %s', (alias, name) => {
  // Compares identity: an alias shares the drawing itself and doesn't hold a copy.
  expect(allIcons[alias]).toBe(allIcons[name]);
});

it.each<[string, IconProps, string[]]>([
  ['black', { name: 'IconHeartFill' }, ['black']],
  ['the colour it is given', { name: 'IconClose', color: 'red' }, ['red']],
  ['its own colour', { name: 'IconOtRewardKaleFill' }, ['rgba(0, 71, 60, 1)']],
  ['the given colour rather than its own', { name: 'IconOtRewardKaleFill', color: 'red' }, ['red']],
])('draws in %s', (_, props, inks) => {
  expect(draw(props).inks).toEqual(inks);
});

// `IconFlappyBowl1` is 1.6 times as wide as it is high: a height of 50 gives 50 × 1.6 = 80, and a
// width of 80 gives 80 / 1.6 = 50. Lengths that aren't numbers pass through as they are.
it.each<[IconProps, string, string]>([
  [{ name: 'IconCar' }, '24', '24'],
  [{ name: 'IconCar', width: 40 }, '40', '40'],
  [{ name: 'IconFlappyBowl1', height: 50 }, '80', '50'],
  [{ name: 'IconFlappyBowl1', width: 80 }, '80', '50'],
  [{ name: 'IconHexagon', width: '100%', height: '100%' }, '100%', '100%'],
])('sizes %j', (props, width, height) => {
  expect(draw(props)).toMatchObject({ width, height });
});

it('draws nothing for a name that no drawing has, and says so once', () => {
  const warn = jest.spyOn(logger, 'warn').mockImplementation();
  // `Icon` remembers reported names for as long as its module lives, so no earlier test in this
  // file may use this one, or the warning wouldn't come.
  const name = 'IconOfTomorrow' as IconName;
  const { container } = render([<Icon key="1" name={name} />, <Icon key="2" name={name} />]);
  expect(container.childElementCount).toBe(0);
  expect(warn).toHaveBeenCalledTimes(1);
});

it('is there for a screen reader only with a name', () => {
  render([
    <Icon key="1" name="IconCar" role="img" />,
    <Icon key="2" name="IconCar" role="img" aria-label="Delivery" />,
  ]);
  // The icon without a label is hidden from assistive technology, and `getAllByRole` skips hidden
  // elements, so only the labelled one is left.
  expect(screen.getAllByRole('img').map((icon) => icon.getAttribute('aria-label'))).toEqual(['Delivery']);
});
