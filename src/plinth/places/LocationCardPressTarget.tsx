import type { Ref } from 'react';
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

/** On a phone no press brings the focus; a browser marks the focus of those who move by keyboard. */
function checkIfVisited(element: unknown): boolean {
  return typeof Element === 'undefined' || !(element instanceof Element) || element.matches(':focus-visible');
}

/** Covers the card. It does not hold its content, because the info button can't stand in another button. */
export function LocationCardPressTarget({ onVisit, ...props }: LocationCardPressTargetProps) {
  return (
    <Pressable
      {...props}
      accessibilityRole="button"
      onFocus={({ currentTarget }) => {
        if (checkIfVisited(currentTarget)) onVisit();
      }}
      style={({ pressed }) => [styles.target, focusRing, pressed && styles.pressed]}
    />
  );
}

const styles = StyleSheet.create({
  target: { ...StyleSheet.absoluteFill, zIndex: 1, borderRadius: RADIUS.medium },
  pressed: { backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT },
});
