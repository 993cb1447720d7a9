/*
 * Keeps the slide index both as a shared value and as React state; initialSlideIndex only sets
 * their first value.
 */
import { useState } from 'react';
import { useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** The active slide for gestures, and the same for what is drawn. */
export function useTrackCarouselActiveSlide(initialSlideIndex: number) {
  const carouselActiveSlideIndexSharedValue = useSharedValue(initialSlideIndex);
  const [carouselActiveSlideIndex, setCarouselActiveSlideIndex] = useState(initialSlideIndex);

  // scheduleOnRN is needed because the reaction runs on the UI thread.
  useAnimatedReaction(
    () => carouselActiveSlideIndexSharedValue.get(),
    (index) => scheduleOnRN(setCarouselActiveSlideIndex, index),
  );

  return { carouselActiveSlideIndexSharedValue, carouselActiveSlideIndex };
}
