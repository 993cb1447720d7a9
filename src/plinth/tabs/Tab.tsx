/*
 * Draws one tab whose underline and label fade between two palette colours as it becomes active or
 * inactive. Props and hover state feed two animated numbers, and two animated styles turn these
 * into opacity and colours. A disabled tab swaps both styles for fixed ones, so neither hover nor
 * activity changes its look. Role and press handling come from getTabProps.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { interpolateColor, useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';

import { webOnlyStyles } from '@/device/platform/webOnlyStyles';

import { ChoicePressable } from '../choices/ChoicePressable';
import { LabelText } from '../text/LabelText';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { SIZES } from '../theme/sizes';
import { TRANSITIONS } from '../theme/transitions';
import { getTabProps } from './getTabProps';
import type { TabItem } from './TabItem';
import { type TabPalette, tabPalettes } from './tabPalettes';

export type TabProps = TabItem & {
  isActive: boolean;
  /** Called with the tab's id, unless it is the active one. */
  onPress?: (id: string) => void;
  palette?: TabPalette;
};

/**
 * Created once, outside the component: made during rendering, it would be a new component type
 * each time and the label would mount again.
 */
const AnimatedLabelText = Animated.createAnimatedComponent(LabelText);
const ANIMATION = { duration: TRANSITIONS.base };

/** An underlined tab. */
export function Tab({
  label,
  isActive,
  isFluid = true,
  isDisabled = false,
  onPress,
  palette = 'primary',
  ...tab
}: TabProps) {
  const [isHovered, setIsHovered] = useState(false);
  const colors = tabPalettes[palette];
  // Runs from 0, inactive, to 1, active. These ends match the two entries of the palette's
  // underline and label colours, so halfway, at 0.5, each colour is a blend of both.
  const active = useDerivedValue(() => withTiming(isActive ? 1 : 0, ANIMATION));
  // Only an inactive tab dims to 0.8 under the pointer. If it becomes active while hovered, it
  // fades back to 1.
  const opacity = useDerivedValue(() => withTiming(isHovered && !isActive ? 0.8 : 1, ANIMATION));
  const boxStyle = useAnimatedStyle(() => ({
    opacity: opacity.get(),
    borderBottomColor: interpolateColor(active.get(), [0, 1], colors.underline),
  }));
  const labelStyle = useAnimatedStyle(() => ({ color: interpolateColor(active.get(), [0, 1], colors.label) }));

  return (
    <ChoicePressable
      testID={tab.id}
      {...getTabProps({ ...tab, isActive, isDisabled, onOpen: onPress })}
      onHoverIn={() => setIsHovered(true)}
      onHoverOut={() => setIsHovered(false)}
      style={[
        styles.tab,
        isFluid ? styles.fluid : styles.compact,
        focusRing,
        webOnlyStyles({ outlineColor: colors.label[1], cursor: isActive ? 'default' : undefined }),
      ]}
    >
      <Animated.View style={[styles.box, isDisabled ? styles.disabledBox : boxStyle]}>
        <AnimatedLabelText
          size={2}
          maxFontSizeMultiplier={1.2}
          style={[styles.label, isDisabled ? styles.disabledLabel : labelStyle]}
        >
          {label}
        </AnimatedLabelText>
      </Animated.View>
    </ChoicePressable>
  );
}

/**
 * Fluid tabs share the row equally, while compact ones are at least 126 wide and never wider than
 * the row.
 */
const styles = StyleSheet.create({
  // The underline lies over the line under the whole row, also beside a tab whose label takes two lines.
  tab: { alignSelf: 'stretch', marginHorizontal: SIZES[3], marginBottom: -1 },
  fluid: { flex: 1 },
  compact: { minWidth: 126, maxWidth: '100%' },
  box: {
    flexGrow: 1,
    justifyContent: 'center',
    paddingVertical: SIZES[4],
    paddingHorizontal: SIZES[2],
    borderBottomWidth: 1,
  },
  disabledBox: { borderBottomColor: COLORS.LIGHT },
  label: { textAlign: 'center' },
  disabledLabel: { color: COLORS.LIGHT },
});
