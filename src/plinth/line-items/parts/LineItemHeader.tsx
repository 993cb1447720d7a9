/*
 * Draws the name of a line item in bold, selectable text, cut off after two lines.
 */
import { StyleSheet, View } from 'react-native';

import { BodyText } from '../../text/BodyText';
import { SIZES } from '../../theme/sizes';

export type LineItemHeaderProps = { productSlug: string; productName: string };

export function LineItemHeader({ productSlug, productName }: LineItemHeaderProps) {
  return (
    <View style={styles.box}>
      <BodyText size={4} bold numberOfLines={2} selectable testID={`ot-line-item-card-product-name-${productSlug}`}>
        {productName}
      </BodyText>
    </View>
  );
}

/**
 * The box is only as wide as the name, but never wider than its parent, so long names wrap.
 */
const styles = StyleSheet.create({ box: { alignSelf: 'flex-start', maxWidth: '100%', paddingBottom: SIZES[1] } });
