import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  type HostInstance,
  type LayoutChangeEvent,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { webOnlyProps } from '@/device/platform/platform';

import { useCloseRequest } from '../../focus/useCloseRequest';
import { useAndroidKeyboardHeight } from '../../keyboard/keyboardAvoider';
import { DialogFrame } from '../../notices/noticeRoom';
import { COLORS } from '../../theme/colors';
import { ELEVATIONS } from '../../theme/elevations';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';
import { useIsScreenLow } from '../../theme/useIsScreenLow';
import { Z_INDEX } from '../../theme/zIndex';
import { ANIMATED_DIALOG_ANIMATION_CONFIG } from './dialogAnimation';

export type AnimatedDialogProps = {
  /** The pages, such as `AnimatedDialogView`. Without one, the sheet slides out. */
  children?: ReactNode;
  show?: boolean;
  /** The sheet's name. */
  accessibilityLabel?: string;
  /** The sheet's maximum height; 0 for no limit. It doesn't limit the pages. */
  maxHeight?: SharedValue<number>;
  style?: StyleProp<ViewStyle>;
  backgroundStyle?: StyleProp<ViewStyle>;
  dismissOverlayAccessibilityLabel?: string;
  onLayout?: (event: LayoutChangeEvent) => void;
  /** Is called for a press beside the sheet, for the system's back action and for Escape. */
  dismissModal?: () => void;
};

/** A sheet that slides in inside its screen. Its height follows the current page. */
export function AnimatedDialog({
  children,
  show = false,
  accessibilityLabel,
  maxHeight,
  style,
  backgroundStyle,
  dismissOverlayAccessibilityLabel,
  onLayout,
  dismissModal,
}: AnimatedDialogProps) {
  const sheet = useRef<HostInstance>(null);
  const panel = useRef<HostInstance>(null);
  useCloseRequest(sheet, show, dismissModal);
  const keyboardHeight = useAndroidKeyboardHeight();
  const isLow = useIsScreenLow();

  const measuredHeight = useSharedValue(0);
  const contentHeight = useSharedValue(0);
  const measure = (event: LayoutChangeEvent) => {
    const { height } = event.nativeEvent.layout;
    measuredHeight.set(height);
    contentHeight.set(withTiming(height, ANIMATED_DIALOG_ANIMATION_CONFIG));
    onLayout?.(event);
  };

  const backgroundSize = useAnimatedStyle(() => {
    const height = contentHeight.get();
    return { height: Math.min(height, maxHeight?.get() || height) };
  });
  // While the sheet changes its height, the page stays at the sheet's upper edge.
  const contentPlace = useAnimatedStyle(() => ({
    transform: [{ translateY: measuredHeight.get() - contentHeight.get() }],
  }));

  return (
    <View
      ref={sheet}
      accessibilityLabel={accessibilityLabel}
      aria-hidden={!show}
      {...webOnlyProps({ role: 'dialog', 'aria-modal': true, inert: !show })}
      style={[styles.screen, !show && styles.untouchable]}
    >
      <AnimatedDialogOverlay
        show={show}
        accessibilityLabel={dismissOverlayAccessibilityLabel}
        dismissModal={dismissModal}
      />
      <Animated.View style={[styles.background, backgroundSize, backgroundStyle]} />
      <Animated.View
        ref={panel}
        onLayout={measure}
        style={[styles.content, isLow && styles.high, contentPlace, style, show && { paddingBottom: keyboardHeight }]}
      >
        <DialogFrame view={panel} isUp={show}>
          {children}
        </DialogFrame>
      </Animated.View>
    </View>
  );
}

export type AnimatedDialogOverlayProps = {
  show: boolean;
  accessibilityLabel?: string;
  dismissModal?: () => void;
};

const FADE = { duration: 300 };

/** Dims the screen above a sheet. It leaves only when it has faded out without being shown again. */
export function AnimatedDialogOverlay({
  show,
  accessibilityLabel = 'Dismiss modal',
  dismissModal,
}: AnimatedDialogOverlayProps) {
  const [isGone, setIsGone] = useState(!show);
  if (show && isGone) setIsGone(false);
  const opacity = useSharedValue(0);

  useEffect(() => {
    opacity.set(
      withTiming(show ? 0.3 : 0, FADE, (isFinished) => {
        if (isFinished && !show) scheduleOnRN(setIsGone, true);
      }),
    );
  }, [show, opacity]);

  if (isGone) return null;
  return (
    <Pressable
      role="button"
      accessibilityLabel={accessibilityLabel}
      onPress={() => dismissModal?.()}
      style={styles.overlay}
    >
      <Animated.View style={[styles.overlay, styles.dim, { opacity }]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  screen: {
    ...StyleSheet.absoluteFill,
    width: '100%',
    justifyContent: 'flex-end',
    overflow: 'hidden',
    zIndex: Z_INDEX.modal,
  },
  untouchable: { pointerEvents: 'none' },
  background: {
    ...ELEVATIONS[2],
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    width: '100%',
    borderTopLeftRadius: RADIUS.large,
    borderTopRightRadius: RADIUS.large,
    backgroundColor: COLORS.CREAM,
    zIndex: Z_INDEX.modalBackdrop,
    pointerEvents: 'none',
  },
  content: {
    flexShrink: 1,
    marginTop: SIZES[30],
    zIndex: Z_INDEX.modal,
    // Android draws views with an elevation above all others, whatever their `zIndex` is.
    elevation: ELEVATIONS[2].elevation,
  },
  high: { marginTop: SIZES[6] },
  overlay: { ...StyleSheet.absoluteFill, cursor: 'auto' },
  dim: { backgroundColor: COLORS.BLACK },
});
