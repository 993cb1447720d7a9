/*
 * Draws a controlled on/off switch whose track and thumb are animated. Two inputs drive the
 * motion: `value` alone places the thumb, while `value` and `disabled` together give one number,
 * `state`, from which the track and thumb colors are interpolated. A press only calls `onChange`
 * with the opposite value, and the animation starts once the caller passes the new one back. The
 * exported size tables hold the measures that the layout and the thumb's travel are worked out
 * from.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { interpolateColor, useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';

import { webOnlyStyles } from '@/device/platform/platform';

import { Icon } from '../icons/Icon';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { OPACITY } from '../theme/opacity';
import { getTouchReach } from '../theme/pressables';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { ChoicePressable } from './ChoicePressable';

/** The states as numbers on a line: from off to on, a color passes through that of a disabled switch. */
export const SwitchState = { Off: -1, Disabled: 0, On: 1 } as const;

/** The sizes of the track. */
export const sizeStylesConfigs = {
  small: { width: 48, height: 24, borderRadius: 12 },
  medium: { width: 56, height: 32, borderRadius: 16 },
  large: { width: 64, height: 32, borderRadius: 16 },
} as const;

type SwitchSize = keyof typeof sizeStylesConfigs;

/**
 * Each thumb is 4 px lower than its track, which leaves `THUMB_INSET` free above and below it.
 */
export const thumbStylesConfigs = {
  small: { width: 20, height: 20 },
  medium: { width: 28, height: 28 },
  large: { width: 28, height: 28 },
} as const;

export const iconsStylesConfigs = {
  small: { paddingHorizontal: SIZES[1], paddingVertical: SIZES[1] },
  medium: { paddingHorizontal: 6, paddingVertical: SIZES[2] },
  large: { paddingHorizontal: SIZES[2], paddingVertical: SIZES[2] },
} as const;

const THUMB_INSET = 2;

/**
 * The way from the left rest position to the right one, with the inset kept at both ends: small 48
 * - 20 - 4 = 24, medium 56 - 28 - 4 = 24, large 64 - 28 - 4 = 32.
 */
function getThumbTravel(size: SwitchSize): number {
  return sizeStylesConfigs[size].width - thumbStylesConfigs[size].width - 2 * THUMB_INSET;
}

/** The colors for off, disabled and on. */
const makeTrackColors = (on: string) => [COLORS.LIGHT, OPACITY.DARK_KALE.LIGHTER, on];

const trackColors = {
  kale: makeTrackColors(COLORS.KALE),
  spinach: makeTrackColors(COLORS.SPINACH),
  success: makeTrackColors(COLORS.SUCCESS),
};

/**
 * In the order of `STATES`, like the track colors: off, disabled, on.
 */
const thumbColors = [COLORS.WHITE, OPACITY.DARK_KALE.LIGHT, COLORS.WHITE];

export type SwitchProps = {
  value?: boolean;
  /** Called with the opposite of `value`. The switch changes only when the caller changes `value`. */
  onChange: (value: boolean) => void;
  disabled?: boolean;
  showIcons?: boolean;
  size?: SwitchSize;
  palette?: keyof typeof trackColors;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  testID?: string;
};

/**
 * The input range for `interpolateColor`. It must ascend and have as many entries as each color
 * list, since the two are matched by index.
 */
const STATES = [SwitchState.Off, SwitchState.Disabled, SwitchState.On];

const ANIMATION = { duration: 250 };

export function Switch({
  value = false,
  onChange,
  disabled = false,
  showIcons = true,
  size = 'small',
  palette = 'kale',
  accessibilityLabel = 'Plinth Switch',
  accessibilityHint = 'Plinth Switch',
  testID,
}: SwitchProps) {
  const travel = getThumbTravel(size);
  const colors = trackColors[palette];
  const track = sizeStylesConfigs[size];
  // The icon that the thumb leaves free: the check when on, the cross when off.
  const iconColor = disabled ? OPACITY.DARK_KALE.LIGHT : COLORS.WHITE;
  // The thumb of a disabled switch is transparent, so a white icon below it would be visible.
  const coveredIconColor = disabled ? OPACITY.TRANSPARENT : COLORS.WHITE;

  // Disabling sets 0 without timing, so the colors jump at once. Enabling again runs from 0 to -1
  // or 1 over the usual duration.
  const state = useDerivedValue<number>(() =>
    disabled ? SwitchState.Disabled : withTiming(value ? SwitchState.On : SwitchState.Off, ANIMATION),
  );
  const trackStyle = useAnimatedStyle(() => ({ backgroundColor: interpolateColor(state.get(), STATES, colors) }));
  // The shift depends on `value` and not on `state`, so a disabled switch still shows whether it
  // is on. A small thumb that is on starts at 2 + 24 = 26 and ends at 46, 2 px before the track's
  // edge.
  const thumbStyle = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(state.get(), STATES, thumbColors),
    transform: [{ translateX: withTiming(value ? travel : 0, ANIMATION) }],
  }));

  return (
    <View style={styles.row}>
      <ChoicePressable
        role="switch"
        checked={value}
        disabled={disabled}
        accessibilityLabel={accessibilityLabel}
        accessibilityHint={accessibilityHint}
        testID={testID}
        onPress={() => onChange(!value)}
        style={[styles.pressable, focusRing, getTouchReach(track.height)]}
      >
        <Animated.View testID="ot-switch-container" style={[track, ownColors, trackStyle]}>
          <Animated.View style={[styles.thumb, thumbStylesConfigs[size], thumbStyle]} />
          {showIcons && (
            <View style={[styles.icons, iconsStylesConfigs[size]]}>
              <Icon name="IconCheck" width={SIZES[4]} height={SIZES[4]} color={value ? iconColor : coveredIconColor} />
              <Icon name="IconClose" width={SIZES[4]} height={SIZES[4]} color={value ? coveredIconColor : iconColor} />
            </View>
          )}
        </Animated.View>
      </ChoicePressable>
    </View>
  );
}

/** With a browser's forced colors, the switch would be invisible. */
const ownColors = webOnlyStyles({ forcedColorAdjust: 'none' });

/**
 * The thumb is taken out of the flow and raised by `zIndex`, so it slides over the icons without
 * moving them. Its radius exceeds half of either thumb size, which makes it a circle.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  pressable: { borderRadius: RADIUS.large },
  thumb: { position: 'absolute', top: THUMB_INSET, left: THUMB_INSET, zIndex: 1, borderRadius: 33 },
  icons: { flexDirection: 'row', justifyContent: 'space-between' },
});
