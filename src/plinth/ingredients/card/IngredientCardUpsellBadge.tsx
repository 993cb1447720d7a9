import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

import { BodyText } from '../../text/BodyText';
import { COLORS } from '../../theme/colors';
import { RADIUS } from '../../theme/radius';
import { SIZES } from '../../theme/sizes';
import { fading } from './fading';

export type IngredientCardUpsellBadgeProps = {
  /** `floating` stands over the lower edge of the picture. */
  variant?: 'default' | 'floating';
  /** The price. */
  children: ReactNode;
};

export function IngredientCardUpsellBadge({ variant = 'default', children }: IngredientCardUpsellBadgeProps) {
  return (
    <Animated.View {...fading} style={[styles.badge, variant === 'floating' && styles.floating]}>
      <BodyText sizeMatch={['12', '12', '16']} maxFontSizeMultiplier={1.6}>
        {children}
      </BodyText>
    </Animated.View>
  );
}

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
