import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { UiEventState } from '../buttons/isPressy';
import { useRadioKeys } from '../focus/useRadioKeys';
import { Icon } from '../icons/Icon';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { getTouchReach } from '../theme/pressables';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { ChoicePressable } from './ChoicePressable';

type RatingContainerProps = { value: number; minValue: number; starCount: number; children?: ReactNode };

export type RatingProps = {
  /** 0 for none. */
  value: number;
  minValue?: number;
  starCount?: number;
  accessibility?: RatingLabel;
  /** Is told which star is touched or pointed at, and 0 when none is. */
  onHover?: (starValue: number) => void;
  /** Is told the chosen star, once for each completed press. */
  onChange: (starValue: number) => void;
};

/** A finger that slides from one star to the next leaves the first before it reaches the second. */
const SETTLING_TIME = 16;

function RatingContainer({ value, minValue, starCount, children }: RatingContainerProps) {
  return (
    <View
      ref={useRadioKeys()}
      role="radiogroup"
      testID="ot-rating"
      accessibilityValue={{ min: minValue, now: value, max: starCount }}
      style={styles.row}
    >
      {children}
    </View>
  );
}

/** A row of stars to give a score with. */
function StarRating({ value, minValue = 1, starCount = 5, accessibility, onHover, onChange }: RatingProps) {
  /** A star that is pointed at shows only until another one is chosen: the pointer may rest while the keyboard works. */
  const [preview, setPreview] = useState({ starValue: 0, value });
  const shownValue = (preview.value === value && preview.starValue) || value;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const reportHover = (starValue: number) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      setPreview({ starValue, value });
      onHover?.(starValue);
    }, SETTLING_TIME);
  };

  return (
    <RatingContainer value={value} minValue={minValue} starCount={starCount}>
      {Array.from({ length: starCount }, (_, index) => index + 1).map((starValue) => (
        <RatingStar
          key={starValue}
          value={value}
          starValue={starValue}
          checked={shownValue >= starValue}
          accessibility={accessibility}
          onHover={reportHover}
          onChange={onChange}
        />
      ))}
    </RatingContainer>
  );
}

export const Rating = Object.assign(StarRating, { Container: RatingContainer, Star: RatingStar });

type RatingStarProps = {
  value: number;
  /** Which star it is, counted from 1. */
  starValue: number;
  checked: boolean;
  accessibility?: RatingLabel;
  /** Is told the star's value while it is touched, and 0 when it no longer is. */
  onHover: (starValue: number) => void;
  onChange: (starValue: number) => void;
};

function RatingStar({ value, starValue, checked, accessibility, onHover, onChange }: RatingStarProps) {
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

function StarIcon({ checked, touchedValue, onHover }: StarIconProps) {
  const report = useEffectEvent(onHover);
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

type RatingLabel = {
  /** What a star says, with "{starValue}" and "{value}" in place of the numbers. */
  ratingLabel?: string;
};

type StarValues = { value: number; starValue: number; accessibility?: RatingLabel };

export function getAccessibilityLabel({ value, starValue, accessibility }: StarValues): string {
  const template = accessibility?.ratingLabel ?? 'Rate as {starValue}, currently {value}';
  return template.replace('{starValue}', String(starValue)).replace('{value}', String(value));
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  star: { paddingHorizontal: SIZES[1], borderRadius: RADIUS.medium },
});
