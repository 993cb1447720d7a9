import { getSlideInView } from './getSlideInView';

it.each([
  [0, 640, 0],
  [1280, 640, 2],
  // The offsets that browsers report for 2 × 511.67 and 3 × 511.67.
  [1023, 511.67, 2],
  [1535.5, 511.67, 3],
  [320, 640, undefined],
  [636, 640, undefined],
  // The carousel has no layout yet.
  [0, 0, undefined],
])('at an offset of %d with slides %d wide shows slide %p', (offset, width, index) => {
  expect(getSlideInView(offset, width)).toBe(index);
});
