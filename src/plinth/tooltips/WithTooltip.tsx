import {
  type ReactNode,
  type Ref,
  type RefObject,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {
  type HostInstance,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { useSharedValue } from 'react-native-reanimated';

import { isWebBrowser, webOnlyStyles } from '@/device/platform/platform';

import { FadeView } from '../images/FadeView';
import { Overlay } from '../modals/Overlay';
import { useLinger } from '../modals/useLinger';
import { AutomaticallyPlacedView } from '../placement/AutomaticallyPlacedView';
import { type Placement, useAutomaticPlacement } from '../placement/useAutomaticPlacement';
import { BodyText } from '../text/texts';
import { COLORS } from '../theme/colors';
import { ELEVATIONS } from '../theme/elevations';
import { focusRing } from '../theme/focusRing';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { useUniqueNativeID } from '../theme/useUniqueNativeID';
import { Z_INDEX } from '../theme/zIndex';

export type WithTooltipProps = {
  /** The trigger. */
  children?: ReactNode;
  text?: string;
  /** "hover" shows the text under a pointer. Without a pointer, a press shows and hides it in both modes. */
  triggerMode?: 'press' | 'hover';
  /** The preferred side. */
  placement?: Placement;
  toggleAccessibilityLabel?: string;
  testID?: string;
  /** Moves the bubble, in px. */
  offsetX?: number;
  offsetY?: number;
  /** After how many ms the text disappears. By default, it stays until a press. */
  autoDismissTimeout?: number;
  onShow?: () => void;
};

/** In px, around icons of at least 20 px, so that a thumb can reach them. */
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

  // Each time that the text appears, a new timer starts. An older timer must not hide it.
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

/** Whether the device has a pointer that can rest on a control without pressing it. */
export function checkIfHasPointerDevice(): boolean {
  return isWebBrowser() && window.matchMedia('(hover: hover) and (pointer: fine)').matches;
}

type PlacedTooltipProps = Omit<TooltipProps, 'ref' | 'onLayout'> & {
  triggerRef: RefObject<HostInstance | null>;
  offsetX?: number;
  offsetY?: number;
};

/** Keeps the bubble beside its trigger: on the preferred side, or on the opposite one if there is no room. */
function PlacedTooltip({ triggerRef, placement, offsetX, offsetY, ...props }: PlacedTooltipProps) {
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

export type TooltipProps = Pick<ViewProps, 'onLayout'> & {
  ref?: Ref<HostInstance>;
  shouldShowTooltip: boolean;
  /** The bubble's side of the trigger. The arrow points in the opposite direction. */
  placement: Placement;
  text?: string;
  /** The id of the text, for the element that it describes. */
  nativeID?: string;
};

const TOOLTIP_FADE_DURATION = 100;

const directions = { top: 'column', right: 'row-reverse', bottom: 'column-reverse', left: 'row' } as const;

export function Tooltip({ ref, shouldShowTooltip, placement, text, nativeID, onLayout }: TooltipProps) {
  return (
    <FadeView show={shouldShowTooltip} duration={TOOLTIP_FADE_DURATION}>
      <View ref={ref} onLayout={onLayout} style={[styles.frame, { flexDirection: directions[placement] }]}>
        <View style={styles.bubble}>
          <BodyText size={4} id={nativeID} testID="ot-with-tooltip-text">
            {text}
          </BodyText>
        </View>
        <TooltipArrow placement={placement} />
      </View>
    </FadeView>
  );
}

/** How far the arrow is moved into the bubble, so that only its tip is visible. */
export const TOOLTIP_ARROW_OFFSET = -9;

const SIZE = 14;

const shadowOffset = (width: number, height: number, shadowOpacity: number): ViewStyle => ({
  shadowOffset: { width, height },
  shadowOpacity,
});

const sides: Readonly<Record<Placement, ViewStyle>> = {
  top: { marginTop: TOOLTIP_ARROW_OFFSET, ...shadowOffset(3, 3, 0.15) },
  right: { marginRight: TOOLTIP_ARROW_OFFSET, ...shadowOffset(-3, 3, 0.06) },
  bottom: { marginBottom: TOOLTIP_ARROW_OFFSET, ...shadowOffset(-3, -3, 0.03) },
  left: { marginLeft: TOOLTIP_ARROW_OFFSET, ...shadowOffset(3, -3, 0.06) },
};

export function TooltipArrow({ placement }: { placement: Placement }) {
  return <View testID="ot-tooltip-arrow" style={[styles.arrow, sides[placement]]} />;
}

const styles = StyleSheet.create({
  toggle: { flexShrink: 1, ...focusRing },
  pressed: { opacity: 0.6 },
  frame: { alignItems: 'center', padding: 10 },
  bubble: {
    ...ELEVATIONS[4],
    maxWidth: 180,
    paddingVertical: SIZES[2],
    paddingHorizontal: SIZES[3],
    borderRadius: RADIUS.small,
    backgroundColor: COLORS.NEUTRAL_7,
  },
  arrow: {
    ...ELEVATIONS[4],
    flexShrink: 0,
    width: SIZE,
    height: SIZE,
    borderRadius: 2,
    backgroundColor: COLORS.NEUTRAL_7,
    transform: [{ rotate: '45deg' }],
    pointerEvents: 'none',
  },
});
