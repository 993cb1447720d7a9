/*
 * Draws the card's ground, which grows with its parent and clips its content; the corners are
 * round by default, and the caller's style has the last word.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

import { COLORS } from '../../theme/colors';
import { RADIUS } from '../../theme/radius';

export type LoyaltyOfferCardContainerProps = ViewProps & { rounded?: boolean };

export function LoyaltyOfferCardContainer({ rounded = true, style, ...props }: LoyaltyOfferCardContainerProps) {
  return <View {...props} style={[styles.card, rounded && styles.rounded, style]} />;
}

const styles = StyleSheet.create({
  card: { flexGrow: 1, overflow: 'hidden', backgroundColor: COLORS.KALE },
  rounded: { borderRadius: RADIUS.large },
});
