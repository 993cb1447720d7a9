/*
 * Gives a progress bar the full width of its parent and sets the space above it.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

import { SIZES } from '../../../theme/sizes';
import { useResponsive } from '../../../theme/useResponsive';

export type LoyaltyOfferCardProgressBarContainerProps = ViewProps & { size?: 'small' | 'large' };

export function LoyaltyOfferCardProgressBarContainer({
  size = 'small',
  style,
  ...props
}: LoyaltyOfferCardProgressBarContainerProps) {
  const { match } = useResponsive();
  // Only the large size lets the window choose between two margins; a `style` from the caller can
  // still replace the result.
  const marginTop = size === 'large' ? match([SIZES[4], SIZES[8]]) : SIZES[4];
  return <View {...props} style={[styles.box, { marginTop }, style]} />;
}

const styles = StyleSheet.create({ box: { width: '100%' } });
