import { type RefObject, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { type HostInstance, useWindowDimensions } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';

import { AutomaticallyPlacedView } from '../placement/AutomaticallyPlacedView';
import { useAutomaticPlacement } from '../placement/useAutomaticPlacement';
import { Z_INDEX } from '../theme/zIndex';
import { Tooltip, type TooltipProps } from './Tooltip';

export type PlacedTooltipProps = Omit<TooltipProps, 'ref' | 'onLayout'> & {
  triggerRef: RefObject<HostInstance | null>;
  offsetX?: number;
  offsetY?: number;
};

/** Keeps the bubble beside its trigger: on the preferred side, or on the opposite one if there is no room. */
export function PlacedTooltip({ triggerRef, placement, offsetX, offsetY, ...props }: PlacedTooltipProps) {
  const window = useWindowDimensions();
  const contentRef = useRef<HostInstance>(null);
  const placementX = useSharedValue(0);
  const placementY = useSharedValue(0);
  const [currentPlacement, setCurrentPlacement] = useState(placement);
  const { updatePlacement, updatePlacementDebounced } = useAutomaticPlacement({
    placementX,
    placementY,
    triggerRef,
    contentRef,
    placement,
    setCurrentPlacement,
  });

  const place = useEffectEvent(updatePlacement);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the trigger moves when the window changes
  useLayoutEffect(() => place(), [placement, window.width, window.height]);

  return (
    <AutomaticallyPlacedView {...{ placementX, placementY, offsetX, offsetY }} style={{ zIndex: Z_INDEX.tooltip }}>
      <Tooltip {...props} ref={contentRef} placement={currentPlacement} onLayout={updatePlacementDebounced} />
    </AutomaticallyPlacedView>
  );
}
