/*
 * Draws a caret that turns by half a circle as `collapsed` changes. A timed number between 0 and 1
 * drives the rotation of a wrapping view, and the icon inside stays as it is.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';

import type { IconName } from '../icons/allIcons';
import { Icon, type IconProps } from '../icons/Icon';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';

/**
 * `style` is left out of the icon's props because it goes to the rotating view instead.
 */
export type CollapseIndicatorIconProps = Omit<IconProps, 'name' | 'color' | 'strokeWidth' | 'style'> & {
  collapsed?: boolean;
  /** By default a caret that points right on phones and down on wider screens. */
  iconName?: IconName;
  iconColor?: string;
  iconStrokeWidth?: number;
  style?: StyleProp<ViewStyle>;
};

/** The arrow that turns over when its section opens. */
export function CollapseIndicatorIcon({
  collapsed = false,
  iconName,
  iconColor = COLORS.CHARCOAL,
  iconStrokeWidth = 1,
  style,
  ...props
}: CollapseIndicatorIconProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  // Collapsed is 0 and gives 0deg, expanded is 1 and gives 180deg; halfway, 0.5 gives 90deg.
  const turn = useDerivedValue(() => withTiming(collapsed ? 0 : 1, { duration: 200 }));
  const turnedStyle = useAnimatedStyle(() => ({ transform: [{ rotate: `${turn.get() * 180}deg` }] }));
  return (
    <Animated.View testID="ot-collapse-indicator-icon" style={[styles.box, turnedStyle, style]}>
      <Icon
        name={iconName ?? (isXS ? 'IconCaretRight' : 'IconCaretDown')}
        width={SIZES[6]}
        height={SIZES[6]}
        color={iconColor}
        strokeWidth={iconStrokeWidth}
        {...props}
      />
    </Animated.View>
  );
}

/**
 * Keeps the box from being stretched by its parent. It turns around its center, so in a taller box
 * the icon would change place as it turns.
 */
const styles = StyleSheet.create({ box: { alignSelf: 'flex-start' } });
