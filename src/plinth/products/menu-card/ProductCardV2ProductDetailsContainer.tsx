/*
 * Lines up a dish's facts in a wrapping row and leaves the treatment of empty children to
 * ProductCardV2Block, since it makes no check itself.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { SIZES } from '../../theme/sizes';
import { ProductCardV2Block } from './ProductCardV2Block';

export function ProductCardV2ProductDetailsContainer({ children }: { children?: ReactNode }) {
  return <ProductCardV2Block style={styles.row}>{children}</ProductCardV2Block>;
}

const styles = StyleSheet.create({
  row: {
    width: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: SIZES[4],
    marginTop: SIZES[5],
  },
});
