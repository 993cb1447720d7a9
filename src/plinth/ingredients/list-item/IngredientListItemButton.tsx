/*
 * A pill-shaped text button for an ingredient's row, which passes the touchable's other props
 * through.
 */
import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';

import { BodyText } from '../../text/BodyText';
import { COLORS } from '../../theme/colors';
import { focusRing } from '../../theme/focusRing';
import { OPACITY } from '../../theme/opacity';
import { SIZES } from '../../theme/sizes';

/**
 * Replaces the touchable's own `children` and `style`: the content is always wrapped in the
 * button's text, and the style is limited to that of a view.
 */
export type IngredientListItemButtonProps = Omit<ComponentProps<typeof TouchableOpacity>, 'children' | 'style'> & {
  /** What it says. */
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/**
 * The role stands before the spread, so a caller can override it. `style` stands last, so it wins
 * over the pill and the focus ring.
 */
export function IngredientListItemButton({ children, style, ...props }: IngredientListItemButtonProps) {
  return (
    <TouchableOpacity accessibilityRole="button" {...props} style={[styles.pill, focusRing, style]}>
      <BodyText sizeMatch={['24']} maxFontSizeMultiplier={1.3} style={styles.text}>
        {children}
      </BodyText>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  pill: {
    minHeight: SIZES[12],
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: SIZES[1],
    paddingHorizontal: SIZES[4],
    borderRadius: 60,
    backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  },
  text: { textAlign: 'center', color: COLORS.BLACK },
});
