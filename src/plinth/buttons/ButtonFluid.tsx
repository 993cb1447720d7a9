import { type ComponentProps, use } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { webOnlyStyles } from '@/device/platform/platform';

import { Icon } from '../icons/Icon';
import { SwingingView } from '../motion/SwingingView';
import { BodyText, type BodyTextProps } from '../text/texts';
import { COLORS } from '../theme/colors';
import { OPACITY } from '../theme/opacity';
import { getStateLook } from '../theme/pressables';
import { SIZES } from '../theme/sizes';
import { TRANSITIONS } from '../theme/transitions';
import type { UiEventState } from './isPressy';

/** The parts of a bar across the whole screen: a pressable, with a label and texts inside. */
export const ButtonFluid = {
  Pressable: ButtonFluidPressable,
  Icon: ButtonFluidIcon,
  Label: ButtonFluidLabel,
  Text: ButtonFluidText,
};

/** The label that says what the bar does. It takes the space that the other parts leave. */
export function ButtonFluidLabel(props: ButtonFluidTextProps) {
  return (
    <View style={styles.room}>
      <ButtonFluidText sizeMatch={['22']} {...props} />
    </View>
  );
}

const palettes = {
  lime: { rest: { color: COLORS.LIME }, disabled: { color: OPACITY.DARK_KALE.DARK } },
} as const;

type ButtonFluidTextProps = BodyTextProps & { palette?: keyof typeof palettes };

/** A text beside the label, such as a price. */
export function ButtonFluidText({ palette = 'lime', disabled = false, style, ...props }: ButtonFluidTextProps) {
  return <BodyText sizeMatch={['16']} {...props} style={[getStateLook(palettes[palette], { disabled }), style]} />;
}

const iconPalettes = {
  lime: {
    rest: { icon: COLORS.LIME, text: { color: COLORS.KALE } },
    disabled: { icon: OPACITY.DARK_KALE.DARK, text: { color: COLORS.LIGHT } },
  },
} as const;

type ButtonFluidIconProps = ComponentProps<typeof Icon> & {
  palette?: keyof typeof iconPalettes;
  disabled?: boolean;
  /** A word or number on the icon, by default in its lower right corner. */
  iconText?: string;
  iconTextOffset?: { top?: number; left?: number };
};

export function ButtonFluidIcon({
  palette = 'lime',
  disabled = false,
  iconText,
  iconTextOffset: { top = 0, left = 0 } = {},
  ...props
}: ButtonFluidIconProps) {
  const look = getStateLook(iconPalettes[palette], { disabled });
  return (
    <View style={styles.box}>
      <Icon width={SIZES[8]} height={SIZES[8]} color={look?.icon} {...props} />
      {iconText ? (
        <View style={[styles.text, { transform: [{ translateX: left }, { translateY: top }] }]}>
          <BodyText sizeMatch={['18']} allowFontScaling={false} style={look?.text}>
            {iconText}
          </BodyText>
        </View>
      ) : null}
    </View>
  );
}

const pressablePalettes = {
  kale: {
    rest: { backgroundColor: COLORS.KALE },
    hovered: { backgroundColor: COLORS.KALE_HOVER },
    disabled: { backgroundColor: COLORS.LIGHT },
  },
} as const;

type ButtonFluidPressableProps = Omit<ComponentProps<typeof Pressable>, 'style' | 'disabled'> & {
  palette?: keyof typeof pressablePalettes;
  disabled?: boolean;
  /** Shows a pulsing bar above the button. The button still takes presses. */
  isLoading?: boolean;
  /** The edges of the screen that the bar touches: its content keeps clear of notches and home indicators there. */
  safeAreaEdge?: 'top' | 'bottom' | 'vertical';
  style?: StyleProp<ViewStyle>;
};

export function ButtonFluidPressable({
  palette = 'kale',
  disabled = false,
  isLoading = false,
  safeAreaEdge,
  style,
  ...props
}: ButtonFluidPressableProps) {
  const insets = safeAreaEdge ? use(SafeAreaInsetsContext) : null;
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
          getStateLook(pressablePalettes[palette], { disabled, hovered: hovered ?? false }),
          pressed && !disabled && styles.pressed,
          style,
        ]}
      />
    </View>
  );
}

const pulse = { from: { opacity: 0 }, to: { opacity: 0.5 }, duration: 1000 };

// The outline is inside, because the bar may reach from one edge of the window to the other.
const outline = webOnlyStyles({
  outlineColor: COLORS.LIME,
  outlineOffset: -8,
  outlineWidth: 2,
  transition: TRANSITIONS.presets.colorsAndOpacity,
});

const styles = StyleSheet.create({
  room: { flex: 1 },
  box: { alignItems: 'center', justifyContent: 'center' },
  text: { position: 'absolute', right: 0, bottom: 0 },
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
    // Without motion, the bar stays at this opacity.
    opacity: 0.5,
    pointerEvents: 'none',
  },
});
