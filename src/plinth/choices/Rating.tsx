import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { UiEventState } from '../buttons/isPressy';
import { useRadioKeys } from '../focus/useRadioKeys';
import { Icon } from '../icons/Icon';
import { useKeptInView } from '../notices/noticeRoom';
import { COLORS } from '../theme/colors';
import { focusRing } from '../theme/focusRing';
import { getTouchReach } from '../theme/pressables';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { ChoicePressable } from './ChoicePressable';

type RatingContainerProps = { value: number; minValue: number; starCount: number; children?: ReactNode };

export type RatingProps = {
  /** The number of stars; 0 for none. */
  value: number;
  minValue?: number;
  starCount?: number;
  accessibility?: RatingLabel;
  /** Called with the star under the finger or the pointer, and with 0 when there is none. */
  onHover?: (starValue: number) => void;
  /** Called with the chosen star, once for each completed press. */
  onChange: (starValue: number) => void;
};

/** When a finger slides to the next star, there is a moment without a star. This time bridges it. */
const SETTLING_TIME = 16;

function RatingContainer({ value, minValue, starCount, children }: RatingContainerProps) {
  const stars = useRadioKeys();
  useKeptInView(true, undefined, stars);
  return (
    <View
      ref={stars}
      role="radiogroup"
      testID="ot-rating"
      accessibilityValue={{ min: minValue, now: value, max: starCount }}
      style={styles.row}
    >
      {children}
    </View>
  );
}

/** A row of stars for a rating. */
function StarRating({ value, minValue = 1, starCount = 5, accessibility, onHover, onChange }: RatingProps) {
  /** The star under the pointer. It counts only until another one is chosen, as the guest may use the keyboard. */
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
  /** The star's number, counted from 1. */
  starValue: number;
  checked: boolean;
  accessibility?: RatingLabel;
  /** Called with the star's number while it is touched, and with 0 afterwards. */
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
  /** The label of a star. "{starValue}" and "{value}" are replaced by the numbers. */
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
