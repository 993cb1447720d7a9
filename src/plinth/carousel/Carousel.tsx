import { type KeyboardEvent, type ReactNode, type Ref, useEffect, useEffectEvent, useImperativeHandle } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';

import { webOnlyProps } from '@/device/platform/webOnlyProps';

import { GestureRoot } from '../modals/GestureRoot';
import { getItems } from '../stacks/getItems';
import { focusRing } from '../theme/focusRing';
import { CarouselDots, type CarouselDotsProps } from './CarouselDots';
import { CarouselStage } from './CarouselStage';
import { CarouselSwipeArea } from './CarouselSwipeArea';
import type { CarouselSpacing } from './getCarouselSlideWidthWithoutExtraSpace';
import { type CarouselTransitionEffect, useCarouselAnimatedStyles } from './useCarouselAnimatedStyles';
import { useCarouselGestures } from './useCarouselGestures';
import { useTrackCarouselActiveSlide } from './useTrackCarouselActiveSlide';

export type CarouselCommands = { goToPrevSlide: () => void; goToNextSlide: () => void };

export type CarouselProps = Partial<CarouselSpacing> &
  Pick<CarouselDotsProps, 'colors' | 'layout'> & {
    /** The slides. */
    children?: ReactNode;
    /** Lets the caller's own buttons turn the slides. */
    carouselRef?: Ref<CarouselCommands>;
    initialSlideIndex?: number;
    /** "scale" makes the row a little smaller while it is dragged. */
    transitionEffect?: CarouselTransitionEffect;
    /** Of each dot, followed by the number of its slide. */
    navControlAccessibilityLabel: string;
    navControlAccessibilityHint?: string;
    /** Is also told the first slide. */
    onActiveSlideChange?: (index: number) => void;
    hideDots?: boolean;
  };

/** Slides as wide as the carousel, one at a time: swiped, or turned by dots, arrow keys and the caller. */
export function Carousel({
  children,
  carouselRef,
  initialSlideIndex = 0,
  gap = 0,
  stagePadding = 0,
  transitionEffect = 'scale',
  navControlAccessibilityLabel,
  navControlAccessibilityHint,
  onActiveSlideChange,
  hideDots = false,
  ...dots
}: CarouselProps) {
  const slidesCount = getItems(children).length;
  const { carouselActiveSlideIndex, carouselActiveSlideIndexSharedValue } =
    useTrackCarouselActiveSlide(initialSlideIndex);
  const values = {
    carouselSlideWidth: useSharedValue(0),
    carouselTranslateX: useSharedValue(0),
    carouselScale: useSharedValue(1),
  };
  const gestures = useCarouselGestures({
    ...values,
    carouselTranslateXStart: useSharedValue(0),
    carouselActiveSlideIndexSharedValue,
    gap,
    slidesCount,
    stagePadding,
  });
  const styles = useCarouselAnimatedStyles({ ...values, transitionEffect, gap, stagePadding });
  const { swipeToSlide, swipeToThePrevSlide, swipeToTheNextSlide } = gestures;

  useImperativeHandle(carouselRef, () => ({ goToPrevSlide: swipeToThePrevSlide, goToNextSlide: swipeToTheNextSlide }));

  useEffect(() => {
    onActiveSlideChange?.(carouselActiveSlideIndex);
  }, [carouselActiveSlideIndex, onActiveSlideChange]);

  // The last slides may go while one of them is shown.
  const stayWithin = useEffectEvent((count: number) => {
    if (carouselActiveSlideIndex >= count && count > 0) swipeToSlide(count - 1);
  });
  useEffect(() => stayWithin(slidesCount), [slidesCount]);

  const turnByKey = ({ key, target, currentTarget }: KeyboardEvent) => {
    // What is in a slide may need the arrow keys itself.
    if (target !== currentTarget) return;
    if (key === 'ArrowLeft') swipeToThePrevSlide();
    if (key === 'ArrowRight') swipeToTheNextSlide();
  };

  const stage = (
    <View style={frame.clip}>
      <CarouselStage
        activeSlideIndex={carouselActiveSlideIndex}
        style={styles.carouselAnimatedStyles}
        itemStyle={styles.carouselItemAnimatedStyles}
        onLayout={gestures.swipeToActiveSlideOnCarouselLayout}
      >
        {children}
      </CarouselStage>
    </View>
  );
  if (slidesCount < 2) return stage;
  return (
    <GestureRoot style={frame.root}>
      <View {...webOnlyProps({ tabIndex: 0, onKeyDown: turnByKey })} style={focusRing}>
        <CarouselSwipeArea gesture={gestures.gestureHandler} isDragged={gestures.isDragged}>
          {stage}
        </CarouselSwipeArea>
      </View>
      {!hideDots && (
        <CarouselDots
          {...dots}
          slidesCount={slidesCount}
          activeSlideIndex={carouselActiveSlideIndex}
          accessibilityLabel={navControlAccessibilityLabel}
          accessibilityHint={navControlAccessibilityHint}
          onPress={swipeToSlide}
        />
      )}
    </GestureRoot>
  );
}

const frame = StyleSheet.create({ root: { flexGrow: 0 }, clip: { overflow: 'hidden' } });
