/*
 * Draws a button with two icons on top of each other and fades between them when the dialog opens
 * or closes. The button keeps no open state: isDialogShown comes in from the parent, drives both
 * opacities and aria-expanded, and a press is only reported through onPress.
 */
import { Pressable, StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { webOnlyProps } from '@/device/platform/webOnlyProps';

import type { IconName } from '../icons/allIcons';
import { Icon } from '../icons/Icon';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { OPACITY } from '../theme/opacity';
import { TOGGLE_ICON_SIZE, TOGGLE_SIZE } from './nutritionMetrics';
import { useTimedPresence } from './useTimedPresence';

/**
 * Takes the fork and plate away in the moment the dialog starts to open.
 */
const AT_ONCE = { delay: 0, duration: 0 };

export type NutritionToggleProps = {
  isDialogShown: boolean;
  /**
   * Has to be the id of the dialog's element, because aria-controls points to it on the web.
   */
  dialogNativeId: string;
  accessibilityLabel: string;
  onPress: () => void;
};

/** The round button at the end of the pill. While the pill moves it shows no icon. */
export function NutritionToggle({ isDialogShown, dialogNativeId, ...props }: NutritionToggleProps) {
  // On closing, this icon starts at 500 ms and is full at 1000 ms. The close icon is gone at 400
  // ms, so the two never overlap.
  const openIconOpacity = useTimedPresence(!isDialogShown, { delay: 500, duration: 500 }, AT_ONCE);
  // On opening, the button stays without an icon for 600 ms, then this one is full at 1000 ms.
  const closeIconOpacity = useTimedPresence(isDialogShown, { delay: 600, duration: 400 }, { delay: 0, duration: 400 });
  return (
    <Pressable
      {...props}
      role="button"
      aria-expanded={isDialogShown}
      {...webOnlyProps({ 'aria-haspopup': 'dialog', 'aria-controls': dialogNativeId })}
      style={({ pressed }) => [styles.toggle, pressed && styles.pressed]}
    >
      <ToggleIcon name="IconForkAndPlate" opacity={openIconOpacity} />
      <ToggleIcon name="IconClose" opacity={closeIconOpacity} ground={OPACITY.KALE.LIGHTEST} />
    </Pressable>
  );
}

type ToggleIconProps = { name: IconName; opacity: SharedValue<number>; ground?: string };

function ToggleIcon({ name, opacity, ground }: ToggleIconProps) {
  // The shared value is read inside the animated style, so a fade runs without rendering the
  // component again.
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.layer, { backgroundColor: ground }, fade]}>
      <Icon name={name} color={COLORS.KALE} width={TOGGLE_ICON_SIZE} height={TOGGLE_ICON_SIZE} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  toggle: { width: TOGGLE_SIZE, height: TOGGLE_SIZE, borderRadius: TOGGLE_SIZE, ...focusRing },
  pressed: { opacity: 0.9 },
  layer: { alignItems: 'center', justifyContent: 'center', borderRadius: TOGGLE_SIZE, pointerEvents: 'none' },
});
