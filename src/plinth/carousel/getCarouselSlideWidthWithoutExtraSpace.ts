export type CarouselSpacing = {
  /** The space between the contents of neighbouring slides. */
  gap: number;
  /** How much of each neighbouring slide stays visible. */
  stagePadding: number;
};

/** The distance between the beginnings of two neighbouring slides. */
export function getCarouselSlideWidthWithoutExtraSpace({
  slideWidth,
  stagePadding,
  gap,
}: CarouselSpacing & { slideWidth: number }): number {
  'worklet';
  return slideWidth - (2 * stagePadding + gap);
}
