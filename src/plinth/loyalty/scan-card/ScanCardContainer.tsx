/*
 * Lays out the panel's parts in a centred column on the ground of the chosen palette, quinoa by
 * default.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

import { COLORS } from '../../theme/colors';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';

const palettes = {
  quinoa: { backgroundColor: COLORS.QUINOA },
  cucumber: { backgroundColor: COLORS.CUCUMBER },
  kale: { backgroundColor: COLORS.KALE },
  darkGreen: { backgroundColor: COLORS['GREEN_1.5'] },
  premium: { backgroundColor: COLORS.OLIVE, borderWidth: 1, borderColor: COLORS.NEUTRAL_6 },
} as const;

export type ScanCardContainerProps = ViewProps & { palette?: keyof typeof palettes };

export function ScanCardContainer({ palette = 'quinoa', style, ...props }: ScanCardContainerProps) {
  // The caller's style comes last and so wins over the palette and the card style.
  return <View {...props} style={[styles.card, palettes[palette], style]} />;
}

/**
 * The flex lets the card fill its parent, which leaves free height for parts with an automatic top
 * margin.
 */
const styles = StyleSheet.create({
  card: { flex: 1, alignItems: 'center', padding: SIZES[6], borderRadius: RADIUS.large },
});
