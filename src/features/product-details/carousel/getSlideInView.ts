/**
 * The slide that the carousel has come to rest at; none on the way between two. Widths may have fractions, offsets are
 * rounded: a pixel more or less still counts as there.
 */
export function getSlideInView(offset: number, slideWidth: number): number | undefined {
  const index = Math.round(offset / slideWidth);
  return Math.abs(offset - index * slideWidth) <= 1 ? index : undefined;
}
