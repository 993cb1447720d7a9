type ScaledCarousel = { scale: number; activeSlideIndex: number; slideWidth: number };

/** Keeps the active slide in its place while the whole row is scaled around the first one. */
export function calculateCarouselScaleOffset({ scale, activeSlideIndex, slideWidth }: ScaledCarousel): number {
  'worklet';
  return activeSlideIndex * (slideWidth - slideWidth * scale);
}
