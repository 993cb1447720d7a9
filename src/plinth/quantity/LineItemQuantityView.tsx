/*
 * Draws the round badge with a line item's quantity, without any press handling. The caller
 * supplies the finished text, which may grow by at most 1.2 times with the system's font size, as
 * the badge has a fixed size.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BodyText } from '../text/BodyText';
import { COLORS } from '../theme/colors';
import { lineItemBadge } from './lineItemBadge';

export type LineItemQuantityViewProps = { productSlug: string; children: ReactNode };

export function LineItemQuantityView({ productSlug, children }: LineItemQuantityViewProps) {
  return (
    <View testID={`ot-line-item-card-quantity-${productSlug}`} style={[styles.badge, lineItemBadge]}>
      <BodyText size={4} maxFontSizeMultiplier={1.2} style={styles.label}>
        {children}
      </BodyText>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { alignItems: 'center', justifyContent: 'center' },
  label: { color: COLORS.KALE },
});
