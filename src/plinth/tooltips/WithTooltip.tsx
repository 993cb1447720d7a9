import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type HostInstance, Pressable, StyleSheet, View } from 'react-native';

import { webOnlyStyles } from '@/device/platform/webOnlyStyles';

import { Overlay } from '../modals/Overlay';
import { useLinger } from '../modals/useLinger';
import type { Placement } from '../placement/Placement';
import { focusRing } from '../theme/focusRing';
import { useUniqueNativeID } from '../theme/useUniqueNativeID';
import { checkIfHasPointerDevice } from './checkIfHasPointerDevice';
import { PlacedTooltip } from './PlacedTooltip';
import { TOOLTIP_FADE_DURATION } from './Tooltip';

export type WithTooltipProps = {
  /** The trigger. */
  children?: ReactNode;
  text?: string;
  /** "hover" follows the pointer where there is one; elsewhere a press shows and hides the text in both modes. */
  triggerMode?: 'press' | 'hover';
  /** The preferred side. */
  placement?: Placement;
  toggleAccessibilityLabel?: string;
  testID?: string;
  /** Moves the bubble, in px. */
  offsetX?: number;
  offsetY?: number;
  /** In ms; by default the text stays until a press. */
  autoDismissTimeout?: number;
  onShow?: () => void;
};

/** Room for a thumb around icons of 20 px and more. */
const REACH = 12;

/** Makes its children a button that shows a short text beside them. */
export function WithTooltip({
  children,
  text,
  triggerMode = 'press',
  placement = 'top',
  toggleAccessibilityLabel = 'Toggle tooltip',
  testID = 'ot-with-tooltip-toggle',
  offsetX,
  offsetY,
  autoDismissTimeout,
  onShow,
}: WithTooltipProps) {
  const tooltipId = useUniqueNativeID('tooltip');
  const triggerRef = useRef<HostInstance>(null);
  const [isShown, setIsShown] = useState(false);
  const isPresent = useLinger(isShown, TOOLTIP_FADE_DURATION);
  const followsPointer = triggerMode === 'hover' && checkIfHasPointerDevice();

  // Each showing has a time of its own: the rest of an earlier one must not end it.
  useEffect(() => {
    if (!isShown || !autoDismissTimeout) return;
    const timer = setTimeout(() => setIsShown(false), autoDismissTimeout);
    return () => clearTimeout(timer);
  }, [isShown, autoDismissTimeout]);

  useEffect(() => {
    if (isShown) onShow?.();
  }, [isShown, onShow]);

  return (
    <>
      <Pressable
        ref={triggerRef}
        role="button"
        accessibilityLabel={toggleAccessibilityLabel}
        aria-describedby={isShown ? tooltipId : undefined}
        testID={testID}
        hitSlop={REACH}
        onPress={() => setIsShown(!isShown)}
        {...(followsPointer && { onHoverIn: () => setIsShown(true), onHoverOut: () => setIsShown(false) })}
        style={({ pressed }) => [styles.toggle, pressed && styles.pressed]}
      >
        {children}
        <View style={webOnlyStyles({ position: 'absolute', inset: -REACH })} />
      </Pressable>
      {isPresent && (
        <Overlay show={isShown} dismiss={() => setIsShown(false)}>
          <PlacedTooltip
            triggerRef={triggerRef}
            shouldShowTooltip={isShown}
            {...{ placement, text, offsetX, offsetY }}
            nativeID={tooltipId}
          />
        </Overlay>
      )}
    </>
  );
}

const styles = StyleSheet.create({ toggle: { flexShrink: 1, ...focusRing }, pressed: { opacity: 0.6 } });
