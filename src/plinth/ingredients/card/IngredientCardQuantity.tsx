/*
 * Draws a round badge in the middle of its parent, with either a number or an icon in it. The size
 * sets the diameter and the icon's default length, and the palette sets the colours. The badge
 * takes no presses, so they reach what lies below.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { IconName } from '../../icons/allIcons';
import { Icon } from '../../icons/Icon';
import { BodyText } from '../../text/texts';
import { COLORS } from '../../theme/colors';
import { RADIUS } from '../../theme/radius';
import { type CardSize, useCardSize } from './useCardSize';

/**
 * The neutral border has the colour of its fill, so it shows no edge but keeps the badge as large
 * as one with a visible border.
 */
const palettes = {
  kale: { fill: COLORS.LIME, border: COLORS.KALE, content: COLORS.KALE },
  neutral: { fill: COLORS.OATMEAL, border: COLORS.OATMEAL, content: COLORS.DARK_KALE },
} as const;

type IngredientCardQuantityProps = {
  palette?: keyof typeof palettes;
  size?: CardSize;
  /** Shows the icon in place of the number. */
  shouldUseIcon?: boolean;
  iconName?: IconName;
  iconSize?: number;
  /** The number. */
  children?: ReactNode;
};

/** The badge that marks a chosen ingredient. */
export function IngredientCardQuantity({
  palette = 'kale',
  size,
  shouldUseIcon = false,
  iconName = 'IconCheck2',
  iconSize,
  children,
}: IngredientCardQuantityProps) {
  const { diameter, icon } = useCardSize(size);
  const { fill, border, content } = palettes[palette];
  // An own icon size changes the icon alone, and the badge keeps its diameter.
  const iconLength = iconSize ?? icon;
  // With an icon, the children are not drawn at all. The number is set at 30 for "md" and at 22
  // for all else, also when no size is given.
  return (
    <View style={styles.layer}>
      <View style={[styles.badge, { width: diameter, height: diameter, backgroundColor: fill, borderColor: border }]}>
        {shouldUseIcon ? (
          <Icon name={iconName} color={content} width={iconLength} height={iconLength} />
        ) : (
          <BodyText
            sizeMatch={[size === 'md' ? '30' : '22']}
            maxFontSizeMultiplier={1.2}
            style={[styles.number, { color: content }]}
          >
            {children}
          </BodyText>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  badge: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: RADIUS['3xLarge'] },
  number: { textAlign: 'center' },
});
