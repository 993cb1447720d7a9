/*
 * Sets body text in the card's cream colour, with a size and a style that a caller can override.
 */
import { StyleSheet } from 'react-native';

import { BodyText, type BodyTextProps } from '../../text/BodyText';
import { COLORS } from '../../theme/colors';

/** May end in a `PressableText`. */
export function LoyaltyOfferCardText({ style, ...props }: BodyTextProps) {
  return <BodyText sizeMatch={['16']} {...props} style={[styles.text, style]} />;
}

const styles = StyleSheet.create({ text: { color: COLORS.CREAM } });
