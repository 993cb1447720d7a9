import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { SIZES } from '../../theme/sizes';
import { ProductCardV2Block } from './ProductCardV2Block';

/** Stands at the bottom of the card, however much there is above it. */
export function ProductCardV2Footer({ style, children }: { style?: StyleProp<ViewStyle>; children?: ReactNode }) {
  return <ProductCardV2Block style={[styles.footer, style]}>{children}</ProductCardV2Block>;
}

const styles = StyleSheet.create({ footer: { width: '100%', gap: SIZES[1], marginTop: 'auto' } });
