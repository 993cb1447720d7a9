/*
 * Draws a card whose background and border fade between states, and which becomes pressable when
 * given `onPress`. Hover and press are kept as React state and reduced with the props to one
 * number by `getCardState`. Reanimated moves a shared value towards that number and turns it into
 * a color at every step. The border runs on a value of its own, which follows `isSelected` alone.
 */
import { type ComponentProps, useState } from 'react';
import { Pressable, StyleSheet, type View } from 'react-native';
import Animated, { interpolateColor, useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';

import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { OPACITY } from '../theme/opacity';
import { RADIUS } from '../theme/radius';
import { TRANSITIONS } from '../theme/transitions';

/** The states as numbers on a line. A color passes through the states between its old and its new one. */
export const CardState = { disabled: 0, touched: 1, resting: 2, selected: 3, selectedTouched: 4 } as const;

type CardFlags = {
  isSelected: boolean;
  /** Whether a pointer or a finger is on the card. */
  isTouched: boolean;
  /** Whether the card reacts to a pointer or a finger. */
  isLively: boolean;
  disabled: boolean;
};

/**
 * A card that isn't lively ignores touch and selection here, so its selection shows in the border
 * only. For a lively one, `disabled` plays no part: selected and touched gives 4, touched alone
 * gives 1.
 */
export function getCardState({ isSelected, isTouched, isLively, disabled }: CardFlags): number {
  if (!isLively) return disabled ? CardState.disabled : CardState.resting;
  if (isSelected) return isTouched ? CardState.selectedTouched : CardState.selected;
  return isTouched ? CardState.touched : CardState.resting;
}

export type CardProps = ComponentProps<typeof View> & {
  /** Makes the card a button. */
  onPress?: () => void;
  disabled?: boolean;
  isSelected?: boolean;
  /** Makes the card react to the pointer, although an element inside takes the presses. */
  hasHoverState?: boolean;
  backgroundColor?: string;
  backgroundColorHover?: string;
  selectedBackgroundColor?: string;
  selectedBackgroundColorHover?: string;
  selectedBorderColor?: string;
};

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

/**
 * The input range for `interpolateColor`, which must ascend: 0 to 4, in the order in which
 * `CardState` lists them.
 */
const STATES = Object.values(CardState);

const ANIMATION = { duration: TRANSITIONS.base };

/** The background of a dish, a reward or an order. */
export function Card({
  onPress,
  disabled = false,
  isSelected = false,
  hasHoverState = false,
  backgroundColor = COLORS.QUINOA,
  backgroundColorHover = COLORS.QUINOA_HOVER,
  selectedBackgroundColor = COLORS.CUCUMBER,
  selectedBackgroundColorHover = COLORS.CUCUMBER_HOVER,
  selectedBorderColor = COLORS.SPINACH,
  style,
  ...props
}: CardProps) {
  const [isHovered, setIsHovered] = useState(false);
  const [isPressed, setIsPressed] = useState(false);
  // A disabled card loses its button role, and stays lively only through `hasHoverState`.
  const isButton = onPress !== undefined && !disabled;
  const state = getCardState({
    isSelected,
    isTouched: isHovered || isPressed,
    isLively: hasHoverState || isButton,
    disabled,
  });
  // Matched with `STATES` by position, from disabled to selected and touched. A changed order here
  // or in `CardState` would give states the wrong colors.
  const colors = [
    COLORS.LINEN,
    backgroundColorHover,
    backgroundColor,
    selectedBackgroundColor,
    selectedBackgroundColorHover,
  ];
  // Runs from the current value to the new state. From resting (2) to selected and touched (4) it
  // passes 3, and so the plain selected color.
  const background = useDerivedValue(() => withTiming(state, ANIMATION));
  const border = useDerivedValue(() => withTiming(isSelected ? 1 : 0, ANIMATION));
  const stateStyle = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(background.get(), STATES, colors),
    borderColor: interpolateColor(border.get(), [0, 1], [OPACITY.TRANSPARENT, selectedBorderColor]),
  }));

  // The order of styles matters: `stateStyle` colors the base, the disabled ground covers it, and
  // the caller's `style` has the last word.
  const cardProps = {
    onPointerEnter: () => setIsHovered(true),
    onPointerLeave: () => setIsHovered(false),
    ...props,
    style: [styles.card, stateStyle, disabled && styles.disabled, style],
  };
  // Tests `onPress` and not `isButton`, so a card that is merely disabled stays the same kind of
  // element and its children keep their state.
  if (!onPress) return <Animated.View {...cardProps} />;
  return (
    <AnimatedPressable
      accessibilityRole={isButton ? 'button' : undefined}
      disabled={disabled}
      onPress={onPress}
      onPressIn={() => setIsPressed(true)}
      onPressOut={() => setIsPressed(false)}
      {...cardProps}
    />
  );
}

const styles = StyleSheet.create({
  card: {
    width: '100%',
    flexGrow: 1,
    alignItems: 'flex-start',
    borderWidth: 2,
    borderRadius: RADIUS.medium,
    ...focusRing,
  },
  disabled: { backgroundColor: COLORS.LINEN },
});
