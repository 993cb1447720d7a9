/*
 * Draws a pressable bar as wide as its parent, with a loading strip on top when asked. The safe
 * area insets go into the bar's padding, so its background reaches the edge of the screen while
 * its content stays clear. The colors depend on `disabled` and hover, and a press only adds some
 * transparency.
 */
import { type ComponentProps, use } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { webOnlyStyles } from '@/device/platform/webOnlyStyles';

import { SwingingView } from '../loading/SwingingView';
import { COLORS } from '../theme/colors';
import { getStateLook } from '../theme/getStateLook';
import { SIZES } from '../theme/sizes';
import { TRANSITIONS } from '../theme/transitions';
import type { UiEventState } from './isPressy';

const palettes = {
  kale: {
    rest: { backgroundColor: COLORS.KALE },
    hovered: { backgroundColor: COLORS.KALE_HOVER },
    disabled: { backgroundColor: COLORS.LIGHT },
  },
} as const;

export type ButtonFluidPressableProps = Omit<ComponentProps<typeof Pressable>, 'style' | 'disabled'> & {
  palette?: keyof typeof palettes;
  disabled?: boolean;
  /** Shows a pulsing bar above the button, which goes on taking presses. */
  isLoading?: boolean;
  /** The edges of the screen that the bar touches: its content keeps clear of notches and home indicators there. */
  safeAreaEdge?: 'top' | 'bottom' | 'vertical';
  style?: StyleProp<ViewStyle>;
};

/**
 * The caller's props may replace the role and `aria-busy`. The caller's `style` is last in the
 * list, so it also overrules the padding for the safe area.
 */
export function ButtonFluidPressable({
  palette = 'kale',
  disabled = false,
  isLoading = false,
  safeAreaEdge,
  style,
  ...props
}: ButtonFluidPressableProps) {
  // `use` may be called under a condition, which `useContext` may not. Without an edge or a
  // provider, there are no insets, and both sides count as 0.
  const insets = safeAreaEdge ? use(SafeAreaInsetsContext) : null;
  // Only the opposite edge is ruled out here, so `vertical` keeps both insets. The padding is then
  // the larger of inset and SIZES[6], not their sum: an inset smaller than SIZES[6] changes
  // nothing.
  const top = safeAreaEdge === 'bottom' ? 0 : (insets?.top ?? 0);
  const bottom = safeAreaEdge === 'top' ? 0 : (insets?.bottom ?? 0);
  return (
    <View>
      {isLoading && <SwingingView swing={pulse} style={styles.loadingBar} />}
      <Pressable
        role="button"
        disabled={disabled}
        aria-busy={isLoading}
        {...props}
        style={({ pressed, hovered }: UiEventState) => [
          styles.bar,
          outline,
          { paddingTop: Math.max(SIZES[6], top), paddingBottom: Math.max(SIZES[6], bottom) },
          getStateLook(palettes[palette], { disabled, hovered: hovered ?? false }),
          pressed && !disabled && styles.pressed,
          style,
        ]}
      />
    </View>
  );
}

/**
 * Fades between invisible and half visible, 1000 milliseconds for each swing.
 */
const pulse = { from: { opacity: 0 }, to: { opacity: 0.5 }, duration: 1000 };

// Inside: the bar may reach from one edge of the window to the other.
const outline = webOnlyStyles({
  outlineColor: COLORS.LIME,
  outlineOffset: -8,
  outlineWidth: 2,
  transition: TRANSITIONS.presets.colorsAndOpacity,
});

/**
 * The loading strip is 4 high and starts 4 above the bar, so it ends where the bar begins. Being
 * absolute, it moves nothing when it comes and goes.
 */
const styles = StyleSheet.create({
  bar: {
    width: '100%',
    minHeight: SIZES[18],
    flexDirection: 'row',
    alignItems: 'center',
    gap: SIZES[2],
    paddingHorizontal: SIZES[6],
  },
  pressed: { opacity: 0.8 },
  loadingBar: {
    position: 'absolute',
    top: -4,
    left: 0,
    width: '100%',
    height: 4,
    backgroundColor: COLORS.KALE,
    // What shows where motion is unwanted.
    opacity: 0.5,
    pointerEvents: 'none',
  },
});
