/*
 * Draws the stepper's bubble, an arrow over a pill with the controls, and fades it with
 * `isVisible`. Unless it is `static`, it is centred on the position its parent gives it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { FadeView } from '../../images/FadeView';
import { COLORS } from '../../theme/colors';
import { ELEVATIONS } from '../../theme/elevations';
import { SIZES } from '../../theme/sizes';

export type ActiveIngredientQuantityStepperContainerProps = {
  isVisible: boolean;
  /** `static` stands where it is put; otherwise its arrow does. */
  variation?: 'static' | 'anchored';
  /** The buttons with the quantity between them. */
  children: ReactNode;
};

export function ActiveIngredientQuantityStepperContainer({
  isVisible,
  variation = 'anchored',
  children,
}: ActiveIngredientQuantityStepperContainerProps) {
  // A percentage in `translateX` refers to the view's own width, so the stepper needn't be
  // measured: placed at left 70 with a width of 120, it spans 10 to 130.
  return (
    <FadeView show={isVisible} style={[styles.column, variation === 'anchored' && styles.anchored]}>
      <View style={styles.arrow} />
      <View style={styles.pill}>{children}</View>
    </FadeView>
  );
}

/**
 * The arrow is a square turned by 45 degrees. Its negative margin pulls the pill over its lower
 * part, so only the tip shows.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', paddingTop: SIZES[1] },
  anchored: { transform: [{ translateX: '-50%' }] },
  arrow: {
    width: SIZES[4],
    height: SIZES[4],
    marginBottom: -10,
    borderRadius: 2,
    backgroundColor: COLORS.KALE,
    transform: [{ rotate: '45deg' }],
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SIZES[2],
    borderRadius: 64,
    backgroundColor: COLORS.KALE,
    ...ELEVATIONS[4],
  },
});
