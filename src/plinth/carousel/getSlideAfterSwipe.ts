type Swipe = {
  activeSlide: number;
  /** How far the finger went, in px; to the left is negative. */
  translationX: number;
  /** How fast it left, in px a second. */
  velocityX: number;
  /** From one slide to the next, in px. */
  advance: number;
};

/** A slow swipe turns the slide when it went a third of the way. */
const ENOUGH = 1 / 3;
/** A quick one counts as if it had gone on for so many seconds. */
const MOMENTUM = 0.2;

export function getSlideAfterSwipe({ activeSlide, translationX, velocityX, advance }: Swipe): number {
  'worklet';
  const way = translationX + velocityX * MOMENTUM;
  // Who turns back before letting go wants to stay.
  if (Math.abs(way) < advance * ENOUGH || Math.sign(way) !== Math.sign(translationX)) return activeSlide;
  return activeSlide - Math.sign(way);
}
