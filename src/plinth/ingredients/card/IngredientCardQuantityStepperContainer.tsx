import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { DoublePressGuard } from '../../buttons/DoublePressGuard';
import { useReturnedFocus } from '../../focus/useReturnedFocus';
import { COLORS } from '../../theme/colors';
import { ELEVATIONS } from '../../theme/elevations';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';
import { useResponsive } from '../../theme/useResponsive';
import type { CardSize } from './useCardSize';

type IngredientCardQuantityStepperContainerProps = {
  size?: CardSize;
  /** The id by which the press surface refers to the stepper that it opens. */
  nativeID?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** The stepper on the picture. Touches beside it go through to the card. */
export function IngredientCardQuantityStepperContainer({
  size = 'sm',
  nativeID,
  style,
  children,
}: IngredientCardQuantityStepperContainerProps) {
  const { match } = useResponsive();
  const pill = useReturnedFocus();
  const inset = match([0, 0, 0, SIZES[2]]);
  // On a phone, three narrow cards share a row. With larger gaps, the stepper would reach the next card.
  const gap = match([SIZES[1], SIZES[3]]);
  return (
    <View style={[styles.layer, { paddingHorizontal: inset }]}>
      <View ref={pill} nativeID={nativeID} style={[styles.pill, { gap }, size === 'md' && styles.large, style]}>
        {children}
        <DoublePressGuard />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
  pill: {
    minWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: SIZES[1],
    borderRadius: RADIUS.xxlarge,
    backgroundColor: COLORS.CREAM,
    pointerEvents: 'auto',
    ...ELEVATIONS[4],
  },
  large: { borderRadius: 60 },
});
