import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { LabelText, type LabelTextProps } from '../text/texts';
import { COLORS } from '../theme/colors';
import { RADIUS } from '../theme/radius';
import { SIZES } from '../theme/sizes';
import { useResponsive } from '../theme/useResponsive';

export type WarningChipProps = LabelTextProps & {
  /** By default small on phones and large on wider screens. */
  chipSize?: 'small' | 'large';
  /** The style of the chip itself. `style` and all other props go to its text. */
  chipStyle?: StyleProp<ViewStyle>;
};

/** A warning that a guest needs before ordering: an allergen, or that something has run out. */
export function WarningChip({ chipSize, chipStyle, style, ...props }: WarningChipProps) {
  const { match } = useResponsive();
  const size = chipSize ?? match(['small', 'large']);
  return (
    <View style={[styles.chip, styles[size], chipStyle]}>
      <LabelText
        sizeMatch={[size === 'small' ? '10' : '12']}
        maxFontSizeMultiplier={1.2}
        {...props}
        style={[styles.text, style]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { backgroundColor: COLORS.PEACH },
  small: { borderRadius: RADIUS.small, paddingVertical: 2, paddingHorizontal: SIZES[1] },
  large: { borderRadius: RADIUS.medium, paddingVertical: SIZES[1], paddingHorizontal: SIZES[2] },
  text: { textAlign: 'center', color: COLORS.CAUTION },
});
