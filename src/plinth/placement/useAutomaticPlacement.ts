import { type RefObject, useEffect, useRef } from 'react';
import { Dimensions, type HostInstance } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

import { getContentPlacementCoordinates } from './getContentPlacementCoordinates';
import { getContentPossiblePlacements } from './getContentPossiblePlacements';
import { getFallbackPlacement } from './getFallbackPlacement';
import { measureElementInWindow } from './measureElementInWindow';
import type { Placement } from './Placement';

export type AutomaticPlacement = {
  /** Receive the content's position in the window, for `AutomaticallyPlacedView`. */
  placementX: SharedValue<number>;
  placementY: SharedValue<number>;
  triggerRef: RefObject<HostInstance | null>;
  contentRef: RefObject<HostInstance | null>;
  /** The preferred side: where the content finds no room there, it goes to the opposite one. */
  placement?: Placement;
  /** Is told the side that was taken. */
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

  /** For bursts of layout changes: once, in the next frame. */
  const updatePlacementDebounced = () => {
    cancelAnimationFrame(frame.current);
    frame.current = requestAnimationFrame(updatePlacement);
  };

  useEffect(() => () => cancelAnimationFrame(frame.current), []);

  return { updatePlacement, updatePlacementDebounced };
}
