/**
 * The slide at which the carousel rests; undefined between two slides. Browsers round offsets but not widths, so a
 * difference of one pixel is accepted.
 */
export function getSlideInView(offset: number, slideWidth: number): number | undefined {
  const index = Math.round(offset / slideWidth);
  return Math.abs(offset - index * slideWidth) <= 1 ? index : undefined;
}
