/*
 * Sets a short text on a coloured badge, placed absolutely so that it takes no room in the card's
 * layout.
 */
import { StyleSheet, View } from 'react-native';

import { BodyText, type BodyTextProps } from '../../text/BodyText';
import { COLORS } from '../../theme/colors';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';

/** A badge at the card's right edge, over the picture. */
export function LoyaltyOfferCardFloatingLabel(props: BodyTextProps) {
  // The given props follow `sizeMatch`, so a caller can change the size. A `style` among them
  // reaches the text, not the badge.
  return (
    <View style={styles.badge}>
      <BodyText sizeMatch={['14']} {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: SIZES[4],
    right: 0,
    zIndex: 1,
    maxWidth: '90%',
    paddingVertical: SIZES[2],
    paddingHorizontal: SIZES[4],
    borderTopLeftRadius: RADIUS.small,
    borderBottomLeftRadius: RADIUS.small,
    backgroundColor: COLORS.SWEET_CORN,
  },
});
