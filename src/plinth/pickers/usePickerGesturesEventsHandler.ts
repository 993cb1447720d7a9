import { useEffect, useLayoutEffect, useRef } from 'react';
import { type PanGesture, usePanGesture } from 'react-native-gesture-handler';
import { type SharedValue, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { calculateMomentumScrollDistance } from './calculateMomentumScrollDistance';
import { findClosestOptionIndex } from './findClosestOptionIndex';
import { getOptionLayoutCoordinates } from './getOptionLayoutCoordinates';
import type { Option, OptionValue } from './Option';
import { PICKER_OPTION_HEIGHT } from './pickerMetrics';
import { triggerHaptic } from './triggerHaptic';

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
  const isDragged = useRef(false);
  /** The row that the wheel rests at, or is on its way to. */
  const targetIndex = useRef(activeOptionIndex);

  useEffect(triggerHaptic, []);

  const moveTo = (index: number, animated?: boolean) => {
    const distance = getSwipedDistance(index);
    targetIndex.current = index;
    hoveredIndex.set(index);
    swipedDistance.set(animated ? withTiming(distance, SLIDE) : distance);
  };

  // What the wheel reported is in place already. Anything else came from outside, and waits while a finger is down.
  useLayoutEffect(() => {
    if (!isDragged.current && targetIndex.current !== activeOptionIndex) moveTo(activeOptionIndex);
  });

  const startDrag = () => {
    isDragged.current = true;
  };

  const endDrag = (index: number, isCanceled: boolean) => {
    isDragged.current = false;
    targetIndex.current = index;
    const option = options[index];
    if (option && !isCanceled) onChange(option.value);
  };

  const animatedGestureHandler = usePanGesture({
    enabled: options.length > 0,
    onActivate: () => {
      'worklet';
      offset.set(swipedDistance.get());
      scheduleOnRN(startDrag);
    },
    onUpdate: ({ translationY }) => {
      'worklet';
      const distance = offset.get() + translationY;
      swipedDistance.set(distance);
      const index = findClosestOptionIndex(-distance, coordinates, false);
      if (index === hoveredIndex.get()) return;
      hoveredIndex.set(index);
      scheduleOnRN(triggerHaptic);
    },
    onDeactivate: ({ translationY, velocityY, canceled }) => {
      'worklet';
      const distance = offset.get() + translationY + calculateMomentumScrollDistance(velocityY);
      const index = canceled ? activeOptionIndex : findClosestOptionIndex(-distance, coordinates, true);
      hoveredIndex.set(index);
      swipedDistance.set(withSpring(getSwipedDistance(index), { damping: SPRING_DAMPING, velocity: velocityY }));
      scheduleOnRN(endDrag, index, canceled);
    },
  });

  const selectOptionByIndex = (index: number) => {
    const option = options[index];
    if (!option || isDragged.current) return;
    moveTo(index, true);
    triggerHaptic();
    onChange(option.value);
  };

  const scrollTo = ({ y = 0, animated = true }: ScrollPosition) => {
    if (!isDragged.current) moveTo(findClosestOptionIndex(y, coordinates, true), animated);
  };

  return { swipedDistance, animatedGestureHandler, selectOptionByIndex, scrollTo };
}
