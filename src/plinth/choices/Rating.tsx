import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { RatingLabel } from './getAccessibilityLabel';
import { RatingStar } from './RatingStar';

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
  const [hoveredValue, setHoveredValue] = useState(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const reportHover = (starValue: number) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      setHoveredValue(starValue);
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
          checked={(hoveredValue || value) >= starValue}
          accessibility={accessibility}
          onHover={reportHover}
          onChange={onChange}
        />
      ))}
    </RatingContainer>
  );
}

export const Rating = Object.assign(StarRating, { Container: RatingContainer, Star: RatingStar });

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
