/*
 * Sets body text at one of two matched sizes and turns it charcoal unless it is bold.
 */
import { StyleSheet } from 'react-native';

import { BodyText, type BodyTextProps } from '../../text/BodyText';
import { COLORS } from '../../theme/colors';

export type GiftCardOrderCardTextProps = BodyTextProps & { isBold?: boolean };

export function GiftCardOrderCardText({ isBold = false, style, ...props }: GiftCardOrderCardTextProps) {
  // The caller's style comes last, so its color wins over the charcoal.
  return (
    <BodyText
      sizeMatch={['12', '16']}
      maxFontSizeMultiplier={1.3}
      bold={isBold}
      {...props}
      style={[!isBold && styles.quiet, style]}
    />
  );
}

const styles = StyleSheet.create({ quiet: { color: COLORS.CHARCOAL } });
