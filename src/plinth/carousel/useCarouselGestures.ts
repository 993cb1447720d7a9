import type { LayoutChangeEvent } from 'react-native';
import { usePanGesture } from 'react-native-gesture-handler';
import { type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';

import { TRANSITIONS } from '../theme/transitions';
import { type CarouselSpacing, getCarouselSlideWidthWithoutExtraSpace } from './getCarouselSlideWidthWithoutExtraSpace';

export type CarouselValues = {
  /** As measured; 0 before that. */
  carouselSlideWidth: SharedValue<number>;
  carouselTranslateX: SharedValue<number>;
  carouselScale: SharedValue<number>;
};

type CarouselGestures = CarouselValues &
  CarouselSpacing & {
    carouselActiveSlideIndexSharedValue: SharedValue<number>;
    /** Where the row was when the finger took it. */
    carouselTranslateXStart: SharedValue<number>;
    slidesCount: number;
  };

const SLIDE = { duration: TRANSITIONS.long };

const SHRINK = { duration: TRANSITIONS.short };

const SCALE_WHILE_DRAGGED = 0.96;

/** Past its ends the row follows the finger only so much. */
const RESISTANCE = 0.3;

/** Sideways this starts a swipe; up or down it leaves the finger to the page. */
const THRESHOLD: [number, number] = [-10, 10];

export function useCarouselGestures({
  carouselActiveSlideIndexSharedValue,
  carouselScale,
  carouselSlideWidth,
  carouselTranslateX,
  carouselTranslateXStart,
  gap,
  slidesCount,
  stagePadding,
}: CarouselGestures) {
  const isDragged = useSharedValue(false);

  const getAdvance = (slideWidth: number) => {
    'worklet';
    return getCarouselSlideWidthWithoutExtraSpace({ slideWidth, stagePadding, gap });
  };

  const swipeToSlide = (index: number) => {
    'worklet';
    const slide = Math.min(Math.max(index, 0), slidesCount - 1);
    carouselActiveSlideIndexSharedValue.set(slide);
    carouselTranslateX.set(withTiming(-slide * getAdvance(carouselSlideWidth.get()), SLIDE));
    carouselScale.set(withTiming(1, SLIDE));
  };

  const gestureHandler = usePanGesture({
    activeOffsetX: THRESHOLD,
    failOffsetY: THRESHOLD,
    onBegin: () => {
      'worklet';
      isDragged.set(false);
    },
    onActivate: () => {
      'worklet';
      isDragged.set(true);
      carouselTranslateXStart.set(carouselTranslateX.get());
      carouselScale.set(withTiming(SCALE_WHILE_DRAGGED, SHRINK));
    },
    onUpdate: ({ translationX }) => {
      'worklet';
      const x = carouselTranslateXStart.get() + translationX;
      const nearestEnd = Math.min(Math.max(x, (1 - slidesCount) * getAdvance(carouselSlideWidth.get())), 0);
      carouselTranslateX.set(nearestEnd + (x - nearestEnd) * RESISTANCE);
    },
    onDeactivate: ({ translationX, velocityX, canceled }) => {
      'worklet';
      const activeSlide = carouselActiveSlideIndexSharedValue.get();
      const advance = getAdvance(carouselSlideWidth.get());
      swipeToSlide(canceled ? activeSlide : getSlideAfterSwipe({ activeSlide, translationX, velocityX, advance }));
    },
  });

  return {
    gestureHandler,
    /** From the beginning of a drag to the next touch. */
    isDragged,
    swipeToSlide,
    swipeToThePrevSlide: () => swipeToSlide(carouselActiveSlideIndexSharedValue.get() - 1),
    swipeToTheNextSlide: () => swipeToSlide(carouselActiveSlideIndexSharedValue.get() + 1),
    swipeToActiveSlideOnCarouselLayout({ nativeEvent }: LayoutChangeEvent) {
      const { width } = nativeEvent.layout;
      carouselSlideWidth.set(width);
      carouselTranslateX.set(-carouselActiveSlideIndexSharedValue.get() * getAdvance(width));
    },
  };
}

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
