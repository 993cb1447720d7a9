/*
 * Draws one star of a rating as a pressable radio. A press hands the star's value to `onChange`.
 * Hover and press state are known only inside the pressable's render callback, so they go down to
 * `StarIcon` as a number, which an effect passes on to `onHover`. The star keeps no state of its
 * own: its look follows `checked`.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';

import type { UiEventState } from '../buttons/isPressy';
import { Icon } from '../icons/Icon';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { getTouchReach } from '../theme/getTouchReach';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { ChoicePressable } from './ChoicePressable';
import { getAccessibilityLabel, type RatingLabel } from './getAccessibilityLabel';

export type RatingStarProps = {
  value: number;
  /** Which star it is, counted from 1. */
  starValue: number;
  checked: boolean;
  accessibility?: RatingLabel;
  /** Is told the star's value while it is touched, and 0 when it no longer is. */
  onHover: (starValue: number) => void;
  onChange: (starValue: number) => void;
};

export function RatingStar({ value, starValue, checked, accessibility, onHover, onChange }: RatingStarProps) {
  return (
    <ChoicePressable
      role="radio"
      checked={checked}
      testID={`ot-rating-star-${starValue}`}
      accessibilityLabel={getAccessibilityLabel({ value, starValue, accessibility })}
      onPress={() => onChange(starValue)}
      style={[focusRing, styles.star, getTouchReach(SIZES[8], true)]}
    >
      {({ hovered, pressed }: UiEventState) => (
        <StarIcon checked={checked} touchedValue={hovered || pressed ? starValue : 0} onHover={onHover} />
      )}
    </ChoicePressable>
  );
}

type StarIconProps = Pick<RatingStarProps, 'checked' | 'onHover'> & { touchedValue: number };

/**
 * A component of its own because hooks can't be called in the render callback above.
 */
function StarIcon({ checked, touchedValue, onHover }: StarIconProps) {
  // Calls the latest `onHover` without making it a dependency, so a parent that passes a new
  // function on each render causes no extra report.
  const report = useEffectEvent(onHover);
  // Also runs on mount, so an untouched star reports 0 once at the start.
  useEffect(() => report(touchedValue), [touchedValue]);
  return (
    <Icon
      name={checked ? 'IconStarFill' : 'IconStarStroke'}
      width={SIZES[8]}
      height={SIZES[8]}
      color={checked ? COLORS.KALE : COLORS.DARK_KALE}
    />
  );
}

const styles = StyleSheet.create({ star: { paddingHorizontal: SIZES[1], borderRadius: RADIUS.medium } });
