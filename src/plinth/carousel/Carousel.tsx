import {
  type ComponentProps,
  type KeyboardEvent,
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { type HostInstance, StyleSheet, View, type ViewProps } from 'react-native';
import { GestureDetector, type PanGesture } from 'react-native-gesture-handler';
import Animated, {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { webOnlyProps } from '@/device/platform/platform';

import { GestureRoot } from '../modals/GestureRoot';
import { getItems } from '../stacks/stackProps';
import { focusRing } from '../theme/focusRing';
import { useUniqueNativeID } from '../theme/useUniqueNativeID';
import { CarouselDots, type CarouselDotsProps } from './CarouselDots';
import { type CarouselSpacing, getCarouselSlideWidthWithoutExtraSpace } from './getCarouselSlideWidthWithoutExtraSpace';
import { type CarouselValues, useCarouselGestures } from './useCarouselGestures';
import { useClickGuard } from './useClickGuard';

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
    /** The label of each dot. The slide's number follows it. */
    navControlAccessibilityLabel: string;
    navControlAccessibilityHint?: string;
    /** Called with each slide that becomes active, the first one included. */
    onActiveSlideChange?: (index: number) => void;
    hideDots?: boolean;
  };

/** Slides as wide as the carousel, one at a time. The guest changes them by a swipe, the dots or the arrow keys. */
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
  const stageID = useUniqueNativeID('carousel-stage');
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

  // When the last slides are removed while one of them is on view, the carousel goes to the new last slide.
  const stayWithin = useEffectEvent((count: number) => {
    if (carouselActiveSlideIndex >= count && count > 0) swipeToSlide(count - 1);
  });
  useEffect(() => stayWithin(slidesCount), [slidesCount]);

  const turnByKey = ({ key, target, currentTarget }: KeyboardEvent) => {
    // An element inside a slide may need the arrow keys itself.
    if (target !== currentTarget) return;
    if (key === 'ArrowLeft') swipeToThePrevSlide();
    if (key === 'ArrowRight') swipeToTheNextSlide();
  };

  const stage = (
    <View nativeID={stageID} style={frame.clip}>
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
  // The name that a screen reader says is that of the slide on view.
  const keyboardStop = { role: 'group', 'aria-labelledby': stageID, tabIndex: 0, onKeyDown: turnByKey };
  return (
    <GestureRoot style={frame.root}>
      <View {...webOnlyProps(keyboardStop)} style={focusRing}>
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

/** The active slide, once as a shared value for gestures, and once as state for rendering. */
export function useTrackCarouselActiveSlide(initialSlideIndex: number) {
  const carouselActiveSlideIndexSharedValue = useSharedValue(initialSlideIndex);
  const [carouselActiveSlideIndex, setCarouselActiveSlideIndex] = useState(initialSlideIndex);

  useAnimatedReaction(
    () => carouselActiveSlideIndexSharedValue.get(),
    (index) => scheduleOnRN(setCarouselActiveSlideIndex, index),
  );

  return { carouselActiveSlideIndexSharedValue, carouselActiveSlideIndex };
}

type CarouselSwipeAreaProps = { gesture: PanGesture; isDragged: SharedValue<boolean>; children: ReactNode };

function CarouselSwipeArea({ gesture, isDragged, children }: CarouselSwipeAreaProps) {
  const area = useRef<HostInstance>(null);
  useClickGuard(area, isDragged);
  return (
    <GestureDetector gesture={gesture} touchAction="pan-y">
      <View ref={area}>{children}</View>
    </GestureDetector>
  );
}

type AnimatedViewStyle = ComponentProps<typeof Animated.View>['style'];

type CarouselStageProps = Pick<ViewProps, 'onLayout'> & {
  activeSlideIndex: number;
  style?: AnimatedViewStyle;
  itemStyle?: AnimatedViewStyle;
  children?: ReactNode;
};

/** The row of slides. The keyboard and the screen reader reach only the active one. */
export function CarouselStage({ activeSlideIndex, style, itemStyle, onLayout, children }: CarouselStageProps) {
  return (
    <Animated.View onLayout={onLayout} style={[styles.row, style]}>
      {getItems(children).map(({ key, child }, index) => {
        const isHidden = index !== activeSlideIndex;
        return (
          <CarouselItem key={key} aria-hidden={isHidden} {...webOnlyProps({ inert: isHidden })} style={itemStyle}>
            {child}
          </CarouselItem>
        );
      })}
    </Animated.View>
  );
}

type CarouselTransitionEffect = 'scale' | 'none';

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
    if (transitionEffect === 'none' || scale === 1) return { transform: [{ translateX }, { scale: 1 }] };
    const slideWidth = getCarouselSlideWidthWithoutExtraSpace({
      slideWidth: carouselSlideWidth.get(),
      stagePadding,
      gap,
    });
    // While the row moves between two slides, this gives a fraction, and the row is scaled around a point between them.
    const offset = calculateCarouselScaleOffset({ scale, activeSlideIndex: -translateX / slideWidth, slideWidth });
    return { transform: [{ translateX: translateX + offset }, { scale }] };
  });
  const carouselItemAnimatedStyles = {
    paddingHorizontal: stagePadding + gap,
    marginRight: -(2 * stagePadding + gap),
  };
  return { carouselAnimatedStyles, carouselItemAnimatedStyles };
}

type ScaledCarousel = { scale: number; activeSlideIndex: number; slideWidth: number };

/** The offset that keeps the active slide in its place, while the whole row is scaled around the first one. */
export function calculateCarouselScaleOffset({ scale, activeSlideIndex, slideWidth }: ScaledCarousel): number {
  'worklet';
  return activeSlideIndex * (slideWidth - slideWidth * scale);
}

export function CarouselItem({ style, ...props }: ComponentProps<typeof Animated.View>) {
  return <Animated.View {...props} style={[styles.slide, style]} />;
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' }, slide: { width: '100%', flexShrink: 0 } });
