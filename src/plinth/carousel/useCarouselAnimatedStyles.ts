/*
 * Turns the carousel's shared values into the style that moves and scales the row, and works out
 * the spacing of each slide.
 */
import { useAnimatedStyle } from 'react-native-reanimated';

import { calculateCarouselScaleOffset } from './calculateCarouselScaleOffset';
import { type CarouselSpacing, getCarouselSlideWidthWithoutExtraSpace } from './getCarouselSlideWidthWithoutExtraSpace';
import type { CarouselValues } from './useCarouselGestures';

export type CarouselTransitionEffect = 'scale' | 'none';

type CarouselLook = CarouselValues & CarouselSpacing & { transitionEffect: CarouselTransitionEffect };

export function useCarouselAnimatedStyles({
  transitionEffect,
  carouselScale,
  carouselSlideWidth,
  carouselTranslateX,
  gap,
  stagePadding,
}: CarouselLook) {
  const carouselAnimatedStyles = useAnimatedStyle(() => {
    const translateX = carouselTranslateX.get();
    const scale = carouselScale.get();
    // At scale 1 the offset would be 0 anyway. Returning early also avoids dividing by a slide
    // width that may still be 0 before layout.
    if (transitionEffect === 'none' || scale === 1) return { transform: [{ translateX }, { scale: 1 }] };
    const slideWidth = getCarouselSlideWidthWithoutExtraSpace({
      slideWidth: carouselSlideWidth.get(),
      stagePadding,
      gap,
    });
    // Between two slides the row is scaled around a point between them.
    const offset = calculateCarouselScaleOffset({ scale, activeSlideIndex: -translateX / slideWidth, slideWidth });
    // With slides 318 px apart, slide 1 on view and scale 0.96, the offset is 318 - 305.28 =
    // 12.72, so the row moves to -305.28.
    return { transform: [{ translateX: translateX + offset }, { scale }] };
  });
  // The negative margin must match the distance that the gestures use. With padding 16 and gap 8
  // each slide overlaps the next by 40 px, and its content is inset by 24 on both sides.
  const carouselItemAnimatedStyles = {
    paddingHorizontal: stagePadding + gap,
    marginRight: -(2 * stagePadding + gap),
  };
  return { carouselAnimatedStyles, carouselItemAnimatedStyles };
}
