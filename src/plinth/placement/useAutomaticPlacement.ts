import { type RefObject, useEffect, useRef } from 'react';
import { Dimensions, type HostInstance } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

import { measureElementInWindow, type WindowMeasurement } from '@/device/measuring/measureElement';

/** The side of its trigger on which a floating view stands. */
export type Placement = 'top' | 'right' | 'bottom' | 'left';

export type AutomaticPlacement = {
  /** Receive the content's position in the window, for `AutomaticallyPlacedView`. */
  placementX: SharedValue<number>;
  placementY: SharedValue<number>;
  triggerRef: RefObject<HostInstance | null>;
  contentRef: RefObject<HostInstance | null>;
  /** The preferred side. When there is no space, the content goes to the opposite one. */
  placement?: Placement;
  /** Called with the side that was chosen. */
  setCurrentPlacement: (placement: Placement) => void;
};

/** Puts a floating view beside the control that opened it. */
export function useAutomaticPlacement({
  placementX,
  placementY,
  triggerRef,
  contentRef,
  placement = 'bottom',
  setCurrentPlacement,
}: AutomaticPlacement) {
  const frame = useRef(0);

  const updatePlacement = () => {
    const triggerMeasurements = measureElementInWindow(triggerRef);
    const contentMeasurements = measureElementInWindow(contentRef);
    if (!triggerMeasurements || !contentMeasurements) return;
    const measurements = { triggerMeasurements, contentMeasurements };
    const possible = getContentPossiblePlacements({ ...measurements, windowDimensions: Dimensions.get('window') });
    const side = possible[placement] ? placement : getFallbackPlacement(placement);
    const [x, y] = getContentPlacementCoordinates({ ...measurements, placement: side });
    placementX.set(x);
    placementY.set(y);
    setCurrentPlacement(side);
  };

  /** Several layout changes may follow each other. This calculates the position once, in the next frame. */
  const updatePlacementDebounced = () => {
    cancelAnimationFrame(frame.current);
    frame.current = requestAnimationFrame(updatePlacement);
  };

  useEffect(() => () => cancelAnimationFrame(frame.current), []);

  return { updatePlacement, updatePlacementDebounced };
}

const opposites: Readonly<Record<Placement, Placement>> = {
  top: 'bottom',
  bottom: 'top',
  right: 'left',
  left: 'right',
};

export function getFallbackPlacement(placement: Placement): Placement {
  return opposites[placement];
}

type Sizes = {
  contentMeasurements: WindowMeasurement;
  triggerMeasurements: WindowMeasurement;
  windowDimensions: { width: number; height: number };
};

/** The edges of something that was measured. */
export function getElementCoordinates({ x, y, width, height }: WindowMeasurement) {
  return { xStart: x, xEnd: x + width, yStart: y, yEnd: y + height };
}

/** The sides of the trigger on which there is room for the content. */
export function getContentPossiblePlacements({
  contentMeasurements: content,
  triggerMeasurements: trigger,
  windowDimensions: window,
}: Sizes): Record<Placement, boolean> {
  const { xStart, xEnd, yStart, yEnd } = getElementCoordinates(trigger);
  return {
    top: yStart > content.height,
    right: window.width - xEnd > content.width,
    bottom: window.height - yEnd > content.height,
    left: xStart > content.width,
  };
}

type Placed = {
  placement: Placement;
  triggerMeasurements: WindowMeasurement;
  contentMeasurements: WindowMeasurement;
};

/** The position of the content's top left corner on this side of the trigger, with the content centered there. */
export function getContentPlacementCoordinates({
  placement,
  triggerMeasurements: trigger,
  contentMeasurements: content,
}: Placed): readonly [x: number, y: number] {
  const centredX = trigger.x + trigger.width / 2 - content.width / 2;
  const centredY = trigger.y + trigger.height / 2 - content.height / 2;
  const { xStart, xEnd, yStart, yEnd } = getElementCoordinates(trigger);
  const corners = {
    top: [centredX, yStart - content.height],
    right: [xEnd, centredY],
    bottom: [centredX, yEnd],
    left: [xStart - content.width, centredY],
  } as const;
  return corners[placement];
}
