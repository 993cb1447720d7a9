export type CarouselSpacing = {
  /** Between the contents of neighbouring slides. */
  gap: number;
  /** Of each neighbour so much stays in view. */
  stagePadding: number;
};

/** How far the row moves from one slide to the next. */
export function getCarouselSlideWidthWithoutExtraSpace({
  slideWidth,
  stagePadding,
  gap,
}: CarouselSpacing & { slideWidth: number }): number {
  'worklet';
  return slideWidth - (2 * stagePadding + gap);
}
