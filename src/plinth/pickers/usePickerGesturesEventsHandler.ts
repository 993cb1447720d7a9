import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { type PanGesture, usePanGesture } from 'react-native-gesture-handler';
import { type SharedValue, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { HapticFeedbackStyle, triggerHapticFeedback } from '@/device/haptics/triggerHapticFeedback';

import type { Option, OptionValue } from './options';
import { PICKER_OPTION_HEIGHT } from './pickerLook';

type WheelParameters<Value extends OptionValue> = {
  options: readonly Option<Value>[];
  /** The index of the chosen row; -1 for none, when the list is one row lower. */
  activeOptionIndex: number;
  onChange: (value: Value) => void;
};

export type ScrollPosition = { y?: number; animated?: boolean };

export type Wheel = {
  /** How far the list has moved since its first row was in the band; negative is upwards. */
  swipedDistance: SharedValue<number>;
  animatedGestureHandler: PanGesture;
  selectOptionByIndex: (index: number) => void;
  /** Brings the row at that distance from the list's top into the band, and chooses nothing. */
  scrollTo: (position: ScrollPosition) => void;
};

/** The damping is so strong that the list never moves past the row at which it stops. */
const SPRING_DAMPING = 5000;

const SLIDE = { duration: 150 };

/** A finger has to move this far, in px, to drag. Otherwise it taps. */
const DRAG_THRESHOLD = 8;

/** In ms. When a finger rests this long before it lets go, the list doesn't roll on. */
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
  /** The row at which the wheel rests, or to which it is moving. */
  const targetIndex = useRef(activeOptionIndex);
  const isBehind = useRef(false);

  useEffect(triggerHaptic, []);

  const moveTo = (index: number, animated?: boolean) => {
    const distance = getSwipedDistance(index);
    targetIndex.current = index;
    hoveredIndex.set(index);
    swipedDistance.set(animated ? withTiming(distance, SLIDE) : distance);
  };

  // The wheel already shows the values that it has reported. Other values wait until the finger has left.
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
    // A browser ends a mouse's drag with a click on the row below it, which has to be ignored.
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

/** The vibration when a wheel passes a row. */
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
 * Finds the row at a distance from the list's top. Beyond the ends, it is the first or the last one. Past a row's
 * middle, it can be the next one. An empty list gives -1.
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

/** The beginning, middle and end of a row, counted from the list's top. */
type OptionLayoutCoordinates = { start: number; center: number; end: number };

export function getOptionLayoutCoordinates(_option: unknown, index: number): OptionLayoutCoordinates {
  const start = index * PICKER_OPTION_HEIGHT;
  return { start, center: start + PICKER_OPTION_HEIGHT / 2, end: start + PICKER_OPTION_HEIGHT };
}
