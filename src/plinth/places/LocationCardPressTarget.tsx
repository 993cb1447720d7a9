import { type Ref, useRef } from 'react';
import { type HostInstance, Pressable, StyleSheet } from 'react-native';

import { focusRing } from '../theme/focusRing';
import { OPACITY } from '../theme/opacity';
import { RADIUS } from '../theme/radius';

export type LocationCardPressTargetProps = {
  ref: Ref<HostInstance>;
  testID: string;
  accessibilityLabel?: string;
  onPress: () => void;
  /** Called for a focus that does not come with a press. */
  onVisit: () => void;
};

/** Covers the card. It does not hold its content, because the info button can't stand in another button. */
export function LocationCardPressTarget({ onVisit, ...props }: LocationCardPressTargetProps) {
  const isPressUnderWay = useRef(false);
  const setPressUnderWay = (isUnderWay: boolean) => {
    isPressUnderWay.current = isUnderWay;
  };
  return (
    <Pressable
      {...props}
      accessibilityRole="button"
      onPressIn={() => setPressUnderWay(true)}
      onPressOut={() => setPressUnderWay(false)}
      onFocus={() => {
        if (!isPressUnderWay.current) onVisit();
      }}
      style={({ pressed }) => [styles.target, focusRing, pressed && styles.pressed]}
    />
  );
}

const styles = StyleSheet.create({
  target: { ...StyleSheet.absoluteFill, borderRadius: RADIUS.medium },
  pressed: { backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT },
});
