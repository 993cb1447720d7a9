/*
 * Tests the swipe arithmetic by itself, then a rendered carousel turned by its dots, its ref and
 * the arrow keys. The active slide reaches the rendered output only after a detour through a
 * shared value, so the tests wait with settle before they look at the result.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';

import { BodyText } from '../text/texts';
import { Carousel, type CarouselCommands } from './Carousel';
import { getSlideAfterSwipe } from './useCarouselGestures';

it.each([
  ['a third of the way', { translationX: -110, velocityX: 0 }, 3],
  ['not far enough', { translationX: -90, velocityX: 0 }, 2],
  ['a quick flick', { translationX: 20, velocityX: 900 }, 1],
  ['back again before letting go', { translationX: -150, velocityX: 1500 }, 2],
])('turns the slide for a swipe: %s', (_, swipe, slide) => {
  // A third of 300 is 100, so 110 px to the left turns to slide 3 and 90 px doesn't. The flick
  // counts as 20 + 900 * 0.2 = 200 px and goes back to slide 1. The last swipe ends at -150 + 300
  // = 150, against its own direction, and stays.
  expect(getSlideAfterSwipe({ activeSlide: 2, advance: 300, ...swipe })).toBe(slide);
});

const slides = ['Copper Kettle', 'Harbor Rice', 'Night Market'].map((dish) => <BodyText key={dish}>{dish}</BodyText>);
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 50)));

it('is turned by dots and by its caller, within its ends', async () => {
  const carousel = createRef<CarouselCommands>();
  const onActiveSlideChange = jest.fn();
  const props = { carouselRef: carousel, onActiveSlideChange, navControlAccessibilityLabel: 'Go to offer' };
  const { rerender } = render(<Carousel {...props}>{slides}</Carousel>);

  fireEvent.click(screen.getByRole('button', { name: 'Go to offer 3' }));
  await settle();
  expect(screen.getByRole('button', { current: true })).toBe(screen.getByRole('button', { name: 'Go to offer 3' }));
  // Slide 2 is the last, so this call is clamped and reports nothing. The next one then goes to
  // slide 1, which leaves three reports in all.
  act(() => carousel.current?.goToNextSlide());
  act(() => carousel.current?.goToPrevSlide());
  await settle();
  expect(onActiveSlideChange.mock.calls).toEqual([[0], [2], [1]]);

  // Slide 1 is on view when only one slide is left, so the carousel has to move to slide 0 by
  // itself. With fewer than two slides it also draws no dots.
  rerender(<Carousel {...props}>{slides[0]}</Carousel>);
  await settle();
  expect(onActiveSlideChange).toHaveBeenLastCalledWith(0);
  expect(screen.queryByRole('button')).toBeNull();
});

it('is one stop for the keyboard, named by the slide that it shows', async () => {
  render(<Carousel navControlAccessibilityLabel="Go to offer">{slides}</Carousel>);
  await settle();
  // The key goes to the group itself, because the carousel ignores keys that come from an element
  // inside a slide.
  fireEvent.keyDown(screen.getByRole('group', { name: 'Copper Kettle' }), { key: 'ArrowRight' });
  await settle();
  expect(screen.getByRole('group', { name: 'Harbor Rice' }).tabIndex).toBe(0);
});
