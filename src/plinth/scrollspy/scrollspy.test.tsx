/*
 * Checks which section counts as being read, and how links and list move each other. Menu joins
 * useScrollspy to real links and targets, and the tests drive it with presses and scroll events.
 * Since jsdom measures nothing, positions come from the data-top attribute through a mocked
 * getBoundingClientRect, and sizes arrive when the "Lay out" button is pressed. That press has to
 * come before anything that depends on positions, which is why open does it. The last test renders
 * a strip by itself and checks how far it scrolls to its active link.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import type { ScrollViewInstance } from 'react-native';

import { setWindowSize } from '../theme/setWindowSize';
import { findActiveSection } from './makeScrollspy';
import { Scrollspy, useScrollspy } from './Scrollspy';

const VIEW_HEIGHT = 600;
/** The beginning of each section. The last two never reach the top of the view. */
const tops = { salads: 0, bowls: 800, plates: 1500, sides: 1900, drinks: 2100 };
/**
 * With a view of 600 the list can scroll to 2300 - 600 = 1700 at most, short of sides at 1900 and
 * drinks at 2100.
 */
const contentHeight = 2300;

// A section takes over shortly before its top reaches the view's: bowls begins at 800, is not yet
// found at 700, but is at 704. Sides and drinks have to be found on the last stretch before 1700.
it.each([
  [0, 'salads'],
  [700, 'salads'],
  [704, 'bowls'],
  [1404, 'plates'],
  [1610, 'sides'],
  [1700, 'drinks'],
])('finds at offset %i the section being read: %s', (scrollOffset, id) => {
  const sections = Object.entries(tops).map(([section, top]) => ({ id: section, top }));
  expect(findActiveSection({ sections, scrollOffset, maxScrollOffset: contentHeight - VIEW_HEIGHT })).toBe(id);
});

const onActiveTargetIdChange = jest.fn();

interface MenuProps {
  /**
   * Partial, so that a test can render the menu again with a section left out.
   */
  sections: Partial<typeof tops>;
  defaultTargetId?: string;
  animated?: boolean;
}

function Menu({ sections, defaultTargetId, animated }: MenuProps) {
  const spy = useScrollspy({ defaultTargetId, onActiveTargetIdChange });
  const { measureCoordinates, deregisterTarget } = spy;
  // jsdom has no layout, so the data attributes tell the elements' sizes.
  const layOut = () => {
    // The height of the view and that of the content are both needed to know how far the list can
    // scroll.
    spy.onScrollViewLayout({ nativeEvent: { layout: { height: VIEW_HEIGHT } } });
    spy.onScrollViewContentSizeChange(300, contentHeight);
  };
  return (
    <>
      <Scrollspy.Nav>
        {Object.keys(sections).map((id) => (
          <Scrollspy.NavItem
            key={id}
            targetId={id}
            isActive={id === spy.activeTargetId}
            onPress={(targetId) => spy.scrollTo(targetId, { animated })}
          >
            {id}
          </Scrollspy.NavItem>
        ))}
      </Scrollspy.Nav>
      <button type="button" onClick={layOut}>
        Lay out
      </button>
      <Scrollspy.ScrollView ref={spy.scrollViewRef} testID="list">
        {Object.entries(sections).map(([id, top]) => (
          <Scrollspy.Target
            key={id}
            targetId={id}
            dataSet={{ top: String(top) }}
            {...{ measureCoordinates, deregisterTarget }}
          />
        ))}
      </Scrollspy.ScrollView>
    </>
  );
}

/**
 * Waits in real time inside act, so that state updates from timers and scroll events are rendered
 * before the next expectation.
 */
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 60)));
/**
 * Returns a list, so that two active links at once, or none, would fail the comparison too.
 */
const getActive = () => screen.getAllByRole('button', { current: true }).map(({ textContent }) => textContent);

async function scrollByHand(offset: number) {
  // fireEvent sets scrollTop on the element before it sends the event, so the mocked boxes already
  // follow the new offset.
  fireEvent.scroll(screen.getByTestId('list'), { target: { scrollTop: offset } });
  await settle();
}

async function open(menu: React.ReactElement) {
  const view = render(menu);
  fireEvent.click(screen.getByText('Lay out'));
  await settle();
  return view;
}

beforeEach(() => {
  onActiveTargetIdChange.mockClear();
  jest.spyOn(Element.prototype, 'getBoundingClientRect').mockImplementation(function (this: Element) {
    const top = this.getAttribute('data-top');
    // Boxes are relative to the window, so they move up as the list scrolls: plates at 1500 is at
    // 600 once scrollTop is 900.
    return new DOMRect(0, top === null ? 0 : Number(top) - screen.getByTestId('list').scrollTop, 300, 100);
  });
});
afterEach(() => jest.restoreAllMocks());

it('takes the keyboard along to the section', async () => {
  await open(<Menu sections={tops} />);
  fireEvent.click(screen.getByRole('button', { name: 'sides' }));
  // A simulated click does not move the focus by itself, so finding it on the section shows that
  // the press handler put it there.
  expect(document.activeElement?.getAttribute('data-top')).toBe(String(tops.sides));
});

it('stays with the pressed section until a hand moves the list', async () => {
  await open(<Menu sections={tops} />);
  expect(getActive()).toEqual(['salads']);
  // Opening has already reported salads, which would otherwise be counted below.
  onActiveTargetIdChange.mockClear();

  fireEvent.click(screen.getByRole('button', { name: 'sides' }));
  // These offsets play the scrolling that the press started. Judged by position, 900 would be
  // bowls and 1700 drinks, yet sides has to stay active and be reported once.
  for (const offset of [400, 900, 1500, 1700]) await scrollByHand(offset);
  expect([getActive(), onActiveTargetIdChange.mock.calls]).toEqual([['sides'], [['sides']]]);

  // Moving back from the end counts as a hand: 1450 gives plates and 720 gives bowls.
  await scrollByHand(1450);
  await scrollByHand(720);
  expect([getActive(), onActiveTargetIdChange.mock.calls]).toEqual([['bowls'], [['sides'], ['plates'], ['bowls']]]);
});

it.each([
  [undefined, 'smooth'],
  [false, 'auto'],
])('goes to a section (animated: %s) in a way that browsers call "%s"', async (animated, behavior) => {
  // An undefined animated falls back to the default of true in the hook's scrollTo, hence the
  // smooth first case.
  await open(<Menu sections={tops} animated={animated} />);
  const scroll = jest.fn();
  Object.assign(screen.getByTestId('list'), { scroll });
  fireEvent.click(screen.getByRole('button', { name: 'bowls' }));
  expect(scroll).toHaveBeenCalledWith(expect.objectContaining({ top: 800, behavior }));
});

it('starts with its default section, and measures again when a section leaves', async () => {
  const { rerender } = await open(<Menu sections={tops} defaultTargetId="bowls" />);
  const list = screen.getByTestId('list');
  expect([getActive(), list.scrollTop]).toEqual([['bowls'], 800]);

  await scrollByHand(800);
  await scrollByHand(810);
  // Without salads everything sits 800 higher, while scrollTop stays 810. No scroll event follows,
  // so plates, now at 700, is found only if the sections are measured again.
  rerender(<Menu sections={{ bowls: 0, plates: 700, sides: 1100, drinks: 1300 }} defaultTargetId="bowls" />);
  await settle();
  expect(getActive()).toEqual(['plates']);
});

it('stays with its section when the phone is turned', async () => {
  const { rerender } = await open(<Menu sections={tops} />);
  await scrollByHand(1500);
  setWindowSize(844);
  rerender(<Menu sections={{ salads: 0, bowls: 400, plates: 750, sides: 950, drinks: 1050 }} />);
  // The list is shorter, so the browser moves it.
  await scrollByHand(1100);
  fireEvent.click(screen.getByText('Lay out'));
  await settle();
  // At 1100 the new positions alone would give drinks, which begins at 1050. The list goes back to
  // the new top of plates instead.
  expect([getActive(), screen.getByTestId('list').scrollTop]).toEqual([['plates'], 750]);
});

it.each([
  ['near the left edge', 30, 80, 252],
  ['out on the right', 270, 80, 252],
  ['near the beginning of the strip', 10, 20, 0],
  ['well in view', 100, 80, undefined],
])('brings the active link into view: %s', async (_, left, width, scrolledTo) => {
  const strip = createRef<ScrollViewInstance>();
  const scrollTo = jest.fn();
  // Keeps the link 300 px into the strip's content, for example 270 scrolled + 30 visible. Less
  // the margin of 48, that makes 252. In the case that expects 0, the link is at 10, and 10 - 48
  // is cut off at 0.
  const scrollLeft = scrolledTo === 0 ? 0 : 300 - left;
  jest.mocked(Element.prototype.getBoundingClientRect).mockImplementation(function (this: Element) {
    return this === Object(strip.current) ? new DOMRect(0, 0, 300, 40) : new DOMRect(left, 0, width, 32);
  });
  const renderStrip = (isActive: boolean) => (
    <Scrollspy.Nav ref={strip}>
      <Scrollspy.NavItem targetId="sides" isActive={isActive} navScrollViewRef={strip}>
        Sides
      </Scrollspy.NavItem>
    </Scrollspy.Nav>
  );
  const { rerender } = render(renderStrip(false));
  Object.assign(strip.current ?? {}, { scrollTo, scrollLeft });
  await settle();
  expect(scrollTo).not.toHaveBeenCalled();
  rerender(renderStrip(true));
  // This wait is shorter than the 600 ms before the hook looks a second time, so one call at most
  // is expected.
  await settle();
  expect(scrollTo.mock.calls).toEqual(scrolledTo === undefined ? [] : [[{ x: scrolledTo, animated: true }]]);
});
