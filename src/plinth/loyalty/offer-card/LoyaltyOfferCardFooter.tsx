/*
 * Lays out a row for the bottom of a card, whose children wrap when they do not fit and whose
 * bottom padding follows `size`.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

import { SIZES } from '../../theme/sizes';
import { useResponsive } from '../../theme/useResponsive';

export type LoyaltyOfferCardFooterProps = ViewProps & { size?: 'small' | 'medium' };

export function LoyaltyOfferCardFooter({ size = 'small', style, ...props }: LoyaltyOfferCardFooterProps) {
  const { match } = useResponsive();
  const paddingBottom = size === 'medium' ? match([SIZES[6], SIZES[10]]) : SIZES[4];
  // `style` comes last, so a caller can override even the computed padding.
  return <View {...props} style={[styles.row, { paddingBottom }, style]} />;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SIZES[4],
    minHeight: SIZES[14],
    marginTop: 'auto',
    paddingHorizontal: SIZES[4],
  },
});
