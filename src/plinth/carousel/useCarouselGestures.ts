import type { LayoutChangeEvent } from 'react-native';
import { usePanGesture } from 'react-native-gesture-handler';
import { type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated';

import { TRANSITIONS } from '../theme/transitions';
import { type CarouselSpacing, getCarouselSlideWidthWithoutExtraSpace } from './getCarouselSlideWidthWithoutExtraSpace';

export type CarouselValues = {
  /** The slide's width; 0 until it has been measured. */
  carouselSlideWidth: SharedValue<number>;
  carouselTranslateX: SharedValue<number>;
  carouselScale: SharedValue<number>;
};

type CarouselGestures = CarouselValues &
  CarouselSpacing & {
    carouselActiveSlideIndexSharedValue: SharedValue<number>;
    /** The row's position when the finger touched it. */
    carouselTranslateXStart: SharedValue<number>;
    slidesCount: number;
  };

const SLIDE = { duration: TRANSITIONS.long };

const SHRINK = { duration: TRANSITIONS.short };

const SCALE_WHILE_DRAGGED = 0.96;

/** Past its ends, the row follows the finger only by this share. */
const RESISTANCE = 0.3;

/** A finger that moves sideways beyond these values starts a swipe. A finger that moves up or down scrolls the page. */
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
    /** True from the beginning of a drag until the next touch. */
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
  /** How far the finger has moved, in px; negative to the left. */
  translationX: number;
  /** The finger's speed at the end, in px per second. */
  velocityX: number;
  /** The distance from one slide to the next, in px. */
  advance: number;
};

/** A slow swipe changes the slide when the finger has moved a third of the way. */
const ENOUGH = 1 / 3;

/** A fast swipe counts as if the finger had moved on for this time, in seconds. */
const MOMENTUM = 0.2;

export function getSlideAfterSwipe({ activeSlide, translationX, velocityX, advance }: Swipe): number {
  'worklet';
  const way = translationX + velocityX * MOMENTUM;
  // A guest who moves back before letting go wants to stay at this slide.
  if (Math.abs(way) < advance * ENOUGH || Math.sign(way) !== Math.sign(translationX)) return activeSlide;
  return activeSlide - Math.sign(way);
}
