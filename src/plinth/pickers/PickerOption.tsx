/*
 * Draws one option as a button that reports its index when pressed. It keeps no choice of its own:
 * the caller passes activeOptionIndex, from which follow the selected state and the tab stop. In a
 * wheel, the row also follows swipedDistance through an animated style, so it shrinks and fades
 * while the wheel turns, without a new render. In a plain list it has backgrounds for hover and
 * choice instead.
 */
import type { Ref } from 'react';
import { type HostInstance, Pressable, StyleSheet } from 'react-native';
import Animated, { Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import type { UiEventState } from '../buttons/isPressy';
import { DisplayText } from '../text/texts';
import { useFluidSize } from '../theme/fluidSizes';
import { focusRing } from '../theme/focusRing';
import { OPACITY } from '../theme/opacity';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { getSpokenLabel } from './options';
import { getSelectedRowState, innerFocusRing, PICKER_OPTION_HEIGHT } from './pickerLook';

type PickerOptionProps = {
  ref?: Ref<HostInstance>;
  index: number;
  /**
   * The offset of the wheel's list in px: 0 with the first row in the band, and negative once
   * later rows have moved up into it.
   */
  activeOptionIndex: number;
  label: string;
  swipedDistance: SharedValue<number>;
  accessibilityLabel?: string;
  accessibilityDescribedBy?: string;
  selectOptionByIndex: (index: number) => void;
  /** How a row that isn't chosen looks: smaller and paler with its distance from the band, or without a background. */
  transition?: 'none' | 'scale-and-fade';
};

/** Distances from the band in px, for which the rows' looks are defined. */
const DISTANCES = [0, 40, 80, 140];
/**
 * Opacities and scales pair up with the distances by position, so the three arrays need the same
 * length. A row 20 px away lies halfway between the first two stops and gets opacity 0.75 and
 * scale 0.95; from 140 px on, clamping holds it at 0 and 0.775.
 */
const OPACITIES = [1, 0.5, 0.3, 0];
const SCALES = [1, 0.9, 0.85, 0.775];

export function PickerOption({
  ref,
  index,
  activeOptionIndex,
  label,
  swipedDistance,
  accessibilityLabel,
  accessibilityDescribedBy,
  selectOptionByIndex,
  transition = 'none',
}: PickerOptionProps) {
  const isActive = index === activeOptionIndex;
  // The tab key stops once at each wheel: at the chosen row, or at the first one if none is chosen.
  const isTabStop = index === Math.max(activeOptionIndex, 0);
  // The chosen row gets a background only in a list, because in a wheel the band behind the rows
  // marks it.
  const isList = transition === 'none';
  const fontSize = useFluidSize()(20, 22);
  const rowStyle = useAnimatedStyle(() => {
    if (isList) return {};
    // With the list moved by minus two row heights, row 2 has distance 0, and rows 1 and 3 are
    // both one row height away and look alike.
    const distance = Math.abs(swipedDistance.get() + index * PICKER_OPTION_HEIGHT);
    return {
      opacity: interpolate(distance, DISTANCES, OPACITIES, Extrapolation.CLAMP),
      transform: [{ scale: interpolate(distance, DISTANCES, SCALES, Extrapolation.CLAMP) }],
    };
  });

  // A row with an accessibilityLabel speaks it before its text, as in "Hour, 1:00PM", and then
  // drops the description; otherwise the text stands alone and the description adds the context.
  return (
    <Pressable
      ref={ref}
      role="button"
      accessibilityLabel={getSpokenLabel(accessibilityLabel, label)}
      aria-describedby={accessibilityLabel ? undefined : accessibilityDescribedBy}
      {...getSelectedRowState(isActive)}
      tabIndex={isTabStop ? 0 : -1}
      onPress={() => selectOptionByIndex(index)}
      style={({ hovered }: UiEventState) => [
        isList ? focusRing : innerFocusRing,
        styles.row,
        isList && styles.listRow,
        isList && hovered && styles.hovered,
        isList && isActive && styles.active,
      ]}
    >
      <Animated.View style={[styles.content, rowStyle]}>
        <DisplayText size={4} numberOfLines={1} maxFontSizeMultiplier={1.4} style={[styles.label, { fontSize }]}>
          {label}
        </DisplayText>
      </Animated.View>
    </Pressable>
  );
}

/**
 * The content's height must stay PICKER_OPTION_HEIGHT, as the distance above counts rows in that
 * unit.
 */
const styles = StyleSheet.create({
  row: { borderRadius: RADIUS.large },
  listRow: { marginHorizontal: SIZES[2] },
  hovered: { backgroundColor: OPACITY.KALE.ALMOST_TRANSPARENT },
  active: { backgroundColor: OPACITY.KALE.LIGHTEST },
  content: { height: PICKER_OPTION_HEIGHT, justifyContent: 'center' },
  label: { textAlign: 'center' },
});
