import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SIZES } from '../../theme/sizes';

export type IngredientCardLabelContainerProps = {
  /** Keeps the cards of a row equally high while chips come and go. */
  withMinHeight?: boolean;
  children: ReactNode;
};

/** The name and the warnings, under the picture. */
export function IngredientCardLabelContainer({ withMinHeight = false, children }: IngredientCardLabelContainerProps) {
  return <View style={[styles.column, withMinHeight && styles.high]}>{children}</View>;
}

const styles = StyleSheet.create({
  // Presses go through to the card.
  column: { gap: SIZES[2], paddingHorizontal: SIZES[1], pointerEvents: 'none' },
  high: { minHeight: 60 },
});
