/*
 * Stacks the card's content in a column aligned to the start. The bottom padding is fixed for the
 * small size and follows the breakpoint for the large one, and a caller's style can override it.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

import { SIZES } from '../../theme/sizes';
import { useResponsive } from '../../theme/useResponsive';

export type LoyaltyOfferCardContentContainerProps = ViewProps & { size?: 'small' | 'large' };

export function LoyaltyOfferCardContentContainer({
  size = 'small',
  style,
  ...props
}: LoyaltyOfferCardContentContainerProps) {
  const { match } = useResponsive();
  const paddingBottom = size === 'large' ? match([SIZES[6], SIZES[10]]) : SIZES[6];
  return <View {...props} style={[styles.column, { paddingBottom }, style]} />;
}

const styles = StyleSheet.create({
  column: { alignItems: 'flex-start', rowGap: SIZES[2], paddingTop: SIZES[4], paddingHorizontal: SIZES[4] },
});
