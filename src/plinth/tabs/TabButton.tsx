/*
 * Draws one pill-shaped tab and animates it between its inactive and active look. A single value
 * running from 0 to 1 drives both the box and the label, so their colors change in step, while
 * hover fades a separate layer in and out. A press goes through getTabProps, which passes the id
 * on only while the tab is inactive; the open tab itself is kept by the caller.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { interpolateColor, useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';

import { webOnlyStyles } from '@/device/platform/webOnlyStyles';

import { ChoicePressable } from '../choices/ChoicePressable';
import { BodyText } from '../text/BodyText';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { getTouchReach } from '../theme/getTouchReach';
import { OPACITY } from '../theme/opacity';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { TRANSITIONS } from '../theme/transitions';
import { getTabProps } from './getTabProps';
import type { TabItem } from './TabItem';

export type TabButtonProps = Omit<TabItem, 'aria-label'> & {
  /**
   * The item's 'aria-label' under a plain name; it gets its quoted name back on the way to
   * getTabProps.
   */
  ariaLabel?: string;
  isActive: boolean;
  /** Called with the tab's id, unless it is the active one. */
  onChange?: (id: string) => void;
};

const AnimatedBodyText = Animated.createAnimatedComponent(BodyText);
const ANIMATION = { duration: TRANSITIONS.base };
/**
 * The box's minimum height and the touch reach both use this number, so they stay matched when it
 * changes.
 */
const HEIGHT = 34;

/** A tab in the shape of a pill. */
export function TabButton({
  label,
  ariaLabel,
  isActive,
  isFluid = false,
  isDisabled = false,
  onChange,
  ...tab
}: TabButtonProps) {
  const [isHovered, setIsHovered] = useState(false);
  const active = useDerivedValue(() => withTiming(isActive ? 1 : 0, ANIMATION));
  const boxStyle = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(active.get(), [0, 1], [OPACITY.DARK_KALE.TRANSPARENT, COLORS.DARK_KALE]),
  }));
  const labelStyle = useAnimatedStyle(() => ({
    color: interpolateColor(active.get(), [0, 1], [COLORS.DARK_KALE, COLORS.WHITE]),
  }));
  // The check on isDisabled fades the layer out if the tab becomes disabled under the pointer.
  const hoverStyle = useAnimatedStyle(() => ({ opacity: withTiming(isHovered && !isDisabled ? 1 : 0, ANIMATION) }));

  // The rest in tab is just id and panelId here. The hover layer comes before the label so that it
  // is painted beneath it.
  return (
    <ChoicePressable
      {...getTabProps({ ...tab, isActive, isDisabled, 'aria-label': ariaLabel, onOpen: onChange })}
      onHoverIn={() => setIsHovered(true)}
      onHoverOut={() => setIsHovered(false)}
      style={[styles.tab, focusRing, getTouchReach(HEIGHT, true), isFluid && styles.fluid]}
    >
      <Animated.View style={[styles.box, isFluid && styles.fluidBox, isDisabled && styles.disabled, boxStyle]}>
        <Animated.View style={[StyleSheet.absoluteFill, styles.hoverLayer, hoverStyle]} />
        <AnimatedBodyText
          sizeMatch={['14']}
          maxFontSizeMultiplier={1.3}
          style={[styles.label, webOnlyStyles({ userSelect: 'none' }), labelStyle]}
        >
          {label}
        </AnimatedBodyText>
      </Animated.View>
    </ChoicePressable>
  );
}

const styles = StyleSheet.create({
  tab: { borderRadius: RADIUS.xlarge },
  fluid: { flex: 1 },
  box: {
    justifyContent: 'center',
    minHeight: HEIGHT,
    paddingVertical: SIZES[2],
    paddingHorizontal: SIZES[6],
    borderRadius: RADIUS.xlarge,
  },
  fluidBox: { paddingHorizontal: SIZES[2] },
  disabled: { opacity: 0.5 },
  hoverLayer: { borderRadius: RADIUS.xlarge, backgroundColor: OPACITY.DARK_KALE.LIGHTEST },
  label: { textAlign: 'center' },
});
