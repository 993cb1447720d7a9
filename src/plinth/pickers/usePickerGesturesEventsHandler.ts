import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { type PanGesture, usePanGesture } from 'react-native-gesture-handler';
import { type SharedValue, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { HapticFeedbackStyle, triggerHapticFeedback } from '@/device/haptics/triggerHapticFeedback';

import type { Option, OptionValue } from './options';
import { PICKER_OPTION_HEIGHT } from './pickerLook';

type WheelParameters<Value extends OptionValue> = {
  options: readonly Option<Value>[];
  /** -1 when none is chosen: the list then stands one row lower. */
  activeOptionIndex: number;
  onChange: (value: Value) => void;
};

export type ScrollPosition = { y?: number; animated?: boolean };

export type Wheel = {
  /** How far the list has moved from where its first row lies in the band: upwards is negative. */
  swipedDistance: SharedValue<number>;
  animatedGestureHandler: PanGesture;
  selectOptionByIndex: (index: number) => void;
  /** Brings the row at that distance from the list's top into the band, and chooses nothing. */
  scrollTo: (position: ScrollPosition) => void;
};

/** So much damping that the list never swings past the row it is to stop at. */
const SPRING_DAMPING = 5000;

const SLIDE = { duration: 150 };

/** A finger moves at least so far before it drags instead of tapping. */
const DRAG_THRESHOLD = 8;

/** A finger that has rested so long before it lets go no longer flicks. In ms. */
const REST_TIME = 50;

function getSwipedDistance(index: number): number {
  'worklet';
  return -index * PICKER_OPTION_HEIGHT;
}

export function usePickerGesturesEventsHandler<Value extends OptionValue>({
  options,
  activeOptionIndex,
  onChange,
}: WheelParameters<Value>): Wheel {
  const coordinates = options.map(getOptionLayoutCoordinates);
  const swipedDistance = useSharedValue(getSwipedDistance(activeOptionIndex));
  const offset = useSharedValue(0);
  const hoveredIndex = useSharedValue(activeOptionIndex);
  const movedAt = useSharedValue(0);
  const finger = useRef<'up' | 'resting' | 'dragging'>('up');
  const isClickDue = useRef(false);
  /** The row that the wheel rests at, or is on its way to. */
  const targetIndex = useRef(activeOptionIndex);
  const isBehind = useRef(false);

  useEffect(triggerHaptic, []);

  const moveTo = (index: number, animated?: boolean) => {
    const distance = getSwipedDistance(index);
    targetIndex.current = index;
    hoveredIndex.set(index);
    swipedDistance.set(animated ? withTiming(distance, SLIDE) : distance);
  };

  // What the wheel has reported is in place already. Anything else came from outside, and waits for the finger to leave.
  const followValue = () => {
    isBehind.current = finger.current !== 'up';
    if (!isBehind.current && targetIndex.current !== activeOptionIndex) moveTo(activeOptionIndex);
  };
  const followChange = useEffectEvent(followValue);
  // biome-ignore lint/correctness/useExhaustiveDependencies: other options are a change too
  useLayoutEffect(() => followChange(), [activeOptionIndex, options]);

  const touch = (phase: 'resting' | 'dragging') => {
    finger.current = phase;
  };

  const endTouch = () => {
    finger.current = 'up';
    if (isBehind.current) followValue();
  };

  const endDrag = (index: number, isCanceled: boolean) => {
    finger.current = 'up';
    isBehind.current = false;
    targetIndex.current = index;
    const option = options[index];
    if (option && !isCanceled) onChange(option.value);
    // A browser ends the drag of a mouse with a click on whatever row lies there.
    isClickDue.current = true;
    setTimeout(() => {
      isClickDue.current = false;
    });
  };

  const animatedGestureHandler = usePanGesture({
    enabled: options.length > 0,
    minDistance: DRAG_THRESHOLD,
    onBegin: () => {
      'worklet';
      scheduleOnRN(touch, 'resting');
    },
    onActivate: () => {
      'worklet';
      offset.set(swipedDistance.get());
      movedAt.set(Date.now());
      scheduleOnRN(touch, 'dragging');
    },
    onUpdate: ({ translationY }) => {
      'worklet';
      const distance = offset.get() + translationY;
      swipedDistance.set(distance);
      movedAt.set(Date.now());
      const index = findClosestOptionIndex(-distance, coordinates, false);
      if (index === hoveredIndex.get()) return;
      hoveredIndex.set(index);
      scheduleOnRN(triggerHaptic);
    },
    onDeactivate: ({ translationY, velocityY, canceled }) => {
      'worklet';
      const velocity = Date.now() - movedAt.get() < REST_TIME ? velocityY : 0;
      const distance = offset.get() + translationY + calculateMomentumScrollDistance(velocity);
      const index = canceled ? activeOptionIndex : findClosestOptionIndex(-distance, coordinates, true);
      hoveredIndex.set(index);
      swipedDistance.set(withSpring(getSwipedDistance(index), { damping: SPRING_DAMPING, velocity }));
      scheduleOnRN(endDrag, index, canceled);
    },
    onFinalize: () => {
      'worklet';
      scheduleOnRN(endTouch);
    },
  });

  const selectOptionByIndex = (index: number) => {
    const option = options[index];
    if (!option || finger.current === 'dragging' || isClickDue.current) return;
    moveTo(index, true);
    triggerHaptic();
    onChange(option.value);
  };

  const scrollTo = ({ y = 0, animated = true }: ScrollPosition) => {
    if (finger.current === 'up') moveTo(findClosestOptionIndex(y, coordinates, true), animated);
  };

  return { swipedDistance, animatedGestureHandler, selectOptionByIndex, scrollTo };
}

/** The tick of a wheel that passes a row. */
export function triggerHaptic(): void {
  triggerHapticFeedback(HapticFeedbackStyle.Medium);
}

const SLOWEST_FLICK = 100;

/** How far a wheel rolls on after its release: one row for every 100 px per second. */
export function calculateMomentumScrollDistance(velocity: number): number {
  'worklet';
  return Math.abs(velocity) <= SLOWEST_FLICK ? 0 : (velocity / SLOWEST_FLICK) * PICKER_OPTION_HEIGHT;
}

/**
 * The row at a distance from the top of the list, or the first or last one when the distance lies beyond them. Past the
 * middle of a row it can round up to the next. An empty list has none: -1.
 */
export function findClosestOptionIndex(
  distance: number,
  coordinates: readonly OptionLayoutCoordinates[],
  shouldRoundToNextOption: boolean,
): number {
  'worklet';
  const lastIndex = coordinates.length - 1;
  const index = coordinates.findIndex(({ end }) => distance <= end);
  const row = coordinates[index];
  if (!row) return lastIndex;
  return shouldRoundToNextOption && distance > row.center ? Math.min(index + 1, lastIndex) : index;
}

/** Where a row begins, has its middle and ends, counted from the top of the list. */
type OptionLayoutCoordinates = { start: number; center: number; end: number };

export function getOptionLayoutCoordinates(_option: unknown, index: number): OptionLayoutCoordinates {
  const start = index * PICKER_OPTION_HEIGHT;
  return { start, center: start + PICKER_OPTION_HEIGHT / 2, end: start + PICKER_OPTION_HEIGHT };
}
