/*
 * Sets the card's buttons in a full-width row, spread to its two ends. With no children,
 * `ProductCardV2Block` leaves out the row and its top margin.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { SIZES } from '../../theme/sizes';
import { ProductCardV2Block } from './ProductCardV2Block';

export function ProductCardV2ButtonsContainer({ children }: { children?: ReactNode }) {
  return <ProductCardV2Block style={styles.row}>{children}</ProductCardV2Block>;
}

const styles = StyleSheet.create({
  row: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SIZES[2],
    marginTop: SIZES[8],
  },
});
