import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { BodyText } from '../../text/BodyText';
import { COLORS } from '../../theme/colors';

export function IngredientListItemTitle({ children }: { children: ReactNode }) {
  return (
    <BodyText sizeMatch={['22']} maxFontSizeMultiplier={1.3} style={styles.name}>
      {children}
    </BodyText>
  );
}

const styles = StyleSheet.create({
  // A word that finds no room beside a stepper breaks instead of running under it.
  name: { flexShrink: 1, minWidth: 0, color: COLORS.KALE },
});
