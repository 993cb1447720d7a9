/*
 * Draws the row of dots under a carousel, either as buttons that go to a slide or, when there are
 * too many slides, as a plain display of the position. CarouselDots makes that choice from the
 * slide count and passes the colours down. The active index comes in from the caller, and a press
 * only reports the index wanted, so a dot changes its look once the caller has passed the new
 * index back.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { interpolateColor, useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';

import { getCurrentProps } from '../scrollspy/getCurrentProps';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { getTouchReach } from '../theme/pressables';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { TRANSITIONS } from '../theme/transitions';

export type DotColors = Readonly<Record<'active' | 'inactive', { idle: string; hover: string }>>;

/**
 * Used when the caller gives no colours. DotsIndicator also falls back to the idle ones, so both
 * kinds of dots match by default.
 */
const dotColors: DotColors = {
  active: { idle: COLORS.KALE, hover: COLORS.KALE_HOVER },
  inactive: { idle: COLORS.GRAY, hover: COLORS.LIGHT },
};

export type CarouselDotsProps = {
  slidesCount: number;
  /**
   * Counted from 0, while the labels count from 1: the dot for index 2 is announced with the
   * number 3.
   */
  activeSlideIndex: number;
  /** The label of each dot. The slide's number follows it. */
  accessibilityLabel: string;
  /**
   * Followed by the slide's number, as the label is. Without a hint none is passed on, so the text
   * "undefined 1" can't arise.
   */
  accessibilityHint?: string;
  colors?: DotColors;
  layout?: 'standard' | 'compact';
  onPress: (slideIndex: number) => void;
};

/** With more slides than this, the dots can't be pressed. They only show the position. */
const MAX_PRESSABLE_DOTS = 5;

export function CarouselDots({
  slidesCount,
  activeSlideIndex,
  accessibilityLabel,
  accessibilityHint,
  colors = dotColors,
  layout = 'standard',
  onPress,
}: CarouselDotsProps) {
  // Five slides give five buttons, six give the indicator. The indicator gets only the idle
  // colours, and onPress, the label and the hint go unused there, so the slides then need another
  // way to be turned.
  return (
    <View style={[styles.row, layout === 'compact' ? styles.compact : styles.standard]}>
      {slidesCount > MAX_PRESSABLE_DOTS ? (
        <DotsIndicator
          active={activeSlideIndex}
          length={slidesCount}
          activeColor={colors.active.idle}
          inactiveColor={colors.inactive.idle}
        />
      ) : (
        Array.from({ length: slidesCount }, (_, index) => (
          <CarouselDot
            // biome-ignore lint/suspicious/noArrayIndexKey: a dot is nothing but its position
            key={index}
            isActive={index === activeSlideIndex}
            colors={colors}
            accessibilityLabel={`${accessibilityLabel} ${index + 1}`}
            accessibilityHint={accessibilityHint && `${accessibilityHint} ${index + 1}`}
            onPress={() => onPress(index)}
          />
        ))
      )}
    </View>
  );
}

/**
 * The index in active counts from 0. If it lies outside the row, such as 3 with a length of 3, no
 * dot is highlighted.
 */
export type DotsIndicatorProps = { active: number; length: number; activeColor?: string; inactiveColor?: string };

/** Dots that show which of several items is on view. */
export function DotsIndicator({
  active,
  length,
  activeColor = dotColors.active.idle,
  inactiveColor = dotColors.inactive.idle,
}: DotsIndicatorProps) {
  // Hidden from screen readers, because these dots have neither a label nor an action.
  return (
    <View aria-hidden style={styles.dotsIndicatorRow}>
      {Array.from({ length }, (_, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a dot is nothing but its position
          key={index}
          style={[styles.dot, { backgroundColor: index === active ? activeColor : inactiveColor }]}
        />
      ))}
    </View>
  );
}

type CarouselDotProps = {
  isActive: boolean;
  colors: DotColors;
  accessibilityLabel: string;
  accessibilityHint?: string;
  onPress: () => void;
};

/**
 * The remaining props, which are the label and the hint, go straight to the Pressable. They are
 * spread before onPress and the hover handlers, so they can't replace those.
 */
function CarouselDot({ isActive, colors, onPress, ...props }: CarouselDotProps) {
  const [isHovered, setIsHovered] = useState(false);
  // A press on the active dot is ignored, but the dot still answers to the pointer, which is why
  // the active pair has a hover colour too.
  const { idle, hover } = isActive ? colors.active : colors.inactive;
  // Runs between 0 and 1 over the base duration. The style below reads it to blend the two
  // colours, so hovering needs one render and the fade itself none.
  const hovered = useDerivedValue(() => withTiming(isHovered ? 1 : 0, { duration: TRANSITIONS.base }));
  const color = useAnimatedStyle(() => ({ backgroundColor: interpolateColor(hovered.get(), [0, 1], [idle, hover]) }));
  return (
    <Pressable
      role="button"
      {...props}
      {...getCurrentProps(isActive)}
      onPress={() => !isActive && onPress()}
      onHoverIn={() => setIsHovered(true)}
      onHoverOut={() => setIsHovered(false)}
      style={[styles.pressable, getTouchReach(SIZES[2], true)]}
    >
      <Animated.View style={[styles.dot, color]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', paddingVertical: SIZES[1] },
  compact: { marginBottom: SIZES[5] },
  standard: { marginVertical: SIZES[6] },
  dotsIndicatorRow: { flexDirection: 'row', justifyContent: 'center', gap: SIZES[2] },
  dot: { width: SIZES[2], height: SIZES[2], borderRadius: SIZES[2] },
  // With the dot 24 px wide: what is narrower is easily missed.
  pressable: { paddingHorizontal: SIZES[2], borderRadius: RADIUS.small, ...focusRing },
});
