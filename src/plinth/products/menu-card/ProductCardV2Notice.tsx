/*
 * Shows a short text in a tinted pill that is only as wide as its content, since it aligns itself
 * to the start instead of stretching across the column.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { BodyText, type BodyTextProps } from '../../text/BodyText';
import { COLORS } from '../../theme/colors';
import { OPACITY } from '../../theme/opacity';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';

export type ProductCardV2NoticeProps = Pick<BodyTextProps, 'children' | 'sizeMatch'> & { style?: StyleProp<ViewStyle> };

export function ProductCardV2Notice({ sizeMatch = ['12'], style, children }: ProductCardV2NoticeProps) {
  // The caller's style comes after the pill's own, so it can add a margin or replace a value such
  // as the background.
  return (
    <View style={[styles.pill, style]}>
      <BodyText sizeMatch={sizeMatch} style={styles.text}>
        {children}
      </BodyText>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    gap: SIZES[1],
    paddingVertical: 2,
    paddingHorizontal: SIZES[2],
    borderRadius: RADIUS.xlarge,
    backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
  text: { color: COLORS.CHARCOAL },
});
