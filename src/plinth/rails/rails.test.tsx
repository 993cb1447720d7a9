import { act, fireEvent, render, screen } from '@testing-library/react';
import { Profiler } from 'react';

import { BodyText } from '../text/texts';
import { findHiddenItems, getOffsetToShow } from './findHiddenItems';
import { HorizontalScrollRail } from './HorizontalScrollRail';

/** Six cards of 100 px with 10 between them, in a row that runs 16 px into its parent's padding. */
const places = Array.from({ length: 6 }, (_, index) => ({ x: index * 110, width: 100 }));

it.each([
  ['at the start', 0, -1, 2],
  ['with the first card half out', 50, 0, 3],
  ['aligned with the third card', 220, 1, 4],
  ['within a pixel of the end', 381.5, 3, -1],
])('knows which cards are out of view %s', (_, scrollOffset, previous, next) => {
  const view = { places, scrollOffset, railWidth: 300, inset: 16 };
  expect(findHiddenItems(view)).toEqual({ previous, next });
});

it('leaves a card that is wider than the rail by its arrows', () => {
  const wide = [0, 1, 2].map((index) => ({ x: index * 410, width: 400 }));
  const view = { places: wide, scrollOffset: 410, railWidth: 300, inset: 0 };
  const { previous, next } = findHiddenItems(view);
  expect([getOffsetToShow(previous, view), getOffsetToShow(next, view)]).toEqual([0, 820]);
});

it('turns whole pages, forwards and back', () => {
  const start = { places, scrollOffset: 0, railWidth: 300, inset: 16 };
  const secondPage = getOffsetToShow(findHiddenItems(start).next, start);
  expect(secondPage).toBe(220);
  const second = { ...start, scrollOffset: secondPage };
  expect(getOffsetToShow(findHiddenItems(second).previous, second)).toBe(0);
});

it('has a header only where there is something to put into it', () => {
  const { rerender } = render(
    <HorizontalScrollRail heading="Rewards" count={3} countPosition="left">
      <BodyText>Free side</BodyText>
    </HorizontalScrollRail>,
  );
  expect(screen.getByRole('heading', { name: 'Rewards' }).textContent).toBe('Rewards3');
  rerender(<HorizontalScrollRail showNavControls={false} />);
  expect(screen.queryByRole('heading')).toBeNull();
});

it('is not drawn again while it scrolls', async () => {
  const handleDrawing = jest.fn();
  render(
    <Profiler id="rail" onRender={handleDrawing}>
      <HorizontalScrollRail testID="rail" scrollGradientOverlayEnabled>
        <BodyText>Free side</BodyText>
      </HorizontalScrollRail>
    </Profiler>,
  );
  handleDrawing.mockClear();
  await act(async () => fireEvent.scroll(screen.getByTestId('rail'), { target: { scrollLeft: 120 } }));
  expect(handleDrawing).not.toHaveBeenCalled();
});
