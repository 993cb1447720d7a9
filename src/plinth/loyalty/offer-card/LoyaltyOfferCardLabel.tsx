import { StyleSheet } from 'react-native';

import { BodyText, type BodyTextProps } from '../../text/BodyText';
import { COLORS } from '../../theme/colors';

/** How far the guest is with the offer, in a word. */
export function LoyaltyOfferCardLabel({ style, ...props }: BodyTextProps) {
  return <BodyText sizeMatch={['18']} {...props} style={[styles.label, style]} />;
}

const styles = StyleSheet.create({ label: { color: COLORS.SWEET_CORN } });
