/*
 * Shows a price in a small badge that takes no presses, either in the normal flow or over the
 * picture.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { FadeView } from '../../images/FadeView';
import { BodyText } from '../../text/BodyText';
import { COLORS } from '../../theme/colors';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';
import { TRANSITIONS } from '../../theme/transitions';

export type IngredientCardUpsellBadgeProps = {
  /** `floating` stands over the lower edge of the picture. */
  variant?: 'default' | 'floating';
  /** The price. */
  children: ReactNode;
};

export function IngredientCardUpsellBadge({ variant = 'default', children }: IngredientCardUpsellBadgeProps) {
  // The show flag is constantly true, so the badge never asks for a fade out. To hide it, the
  // parent stops rendering it.
  return (
    <FadeView show duration={TRANSITIONS.short} style={[styles.badge, variant === 'floating' && styles.floating]}>
      <BodyText sizeMatch={['12', '12', '16']} maxFontSizeMultiplier={1.6}>
        {children}
      </BodyText>
    </FadeView>
  );
}

/**
 * A floating badge leaves the flow and takes up no room. Its bottom offset counts from the nearest
 * positioned ancestor, so it belongs inside the picture's layer.
 */
const styles = StyleSheet.create({
  badge: {
    alignSelf: 'center',
    paddingVertical: 2,
    paddingHorizontal: SIZES[2],
    borderRadius: RADIUS.medium,
    backgroundColor: COLORS.OATMEAL,
    pointerEvents: 'none',
  },
  floating: { position: 'absolute', bottom: SIZES[2] },
});
