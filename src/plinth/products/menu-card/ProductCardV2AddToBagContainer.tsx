import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { SIZES } from '../../theme/sizes';

export type ProductCardV2AddToBagContainerProps = { style?: StyleProp<ViewStyle>; children?: ReactNode };

/** Lays the badge over the bottom right corner of the card that it stands beside. */
export function ProductCardV2AddToBagContainer({ style, children }: ProductCardV2AddToBagContainerProps) {
  return <View style={[styles.corner, style]}>{children}</View>;
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', right: SIZES[4], bottom: SIZES[6], pointerEvents: 'box-none' },
});
