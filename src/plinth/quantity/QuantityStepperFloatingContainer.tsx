/*
 * Draws the white pill of a stepper, which fades in and out on top of its parent's content. It is
 * positioned absolutely from the parent's top right corner and grows to the left with its
 * children.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { FadeView } from '../images/FadeView';
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';
import { TRANSITIONS } from '../theme/transitions';
import { Z_INDEX } from '../theme/zIndex';

export type QuantityStepperFloatingContainerProps = {
  size?: 'sm' | 'md' | 'lg';
  isShown: boolean;
  /** The buttons and the quantity. The last button lies exactly over a toggle of the same size. */
  children: ReactNode;
};

export function QuantityStepperFloatingContainer({
  size = 'md',
  isShown,
  children,
}: QuantityStepperFloatingContainerProps) {
  return (
    <FadeView
      show={isShown}
      duration={TRANSITIONS.short}
      style={[styles.layer, size === 'sm' ? styles.flush : styles.around]}
    >
      <View style={[styles.pill, styles[size]]}>{children}</View>
    </FadeView>
  );
}

/**
 * The offset of `around` equals the padding of `md` and `lg`, so the two cancel out and the last
 * button ends at the parent's corner. `sm` has no padding and therefore no offset. Change padding
 * and offset together.
 */
const styles = StyleSheet.create({
  layer: { position: 'absolute', zIndex: Z_INDEX.dropdown },
  flush: { top: 0, right: 0 },
  around: { top: -SIZES[1], right: -SIZES[1] },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: COLORS.WHITE,
  },
  sm: { minWidth: 82, borderRadius: 27, gap: SIZES[1] },
  md: { minWidth: 154, borderRadius: 30, padding: SIZES[1] },
  lg: { minWidth: 175, borderRadius: 40, padding: SIZES[1] },
});
