import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { BodyText } from '../../text/BodyText';
import { COLORS } from '../../theme/colors';

export function IngredientListItemTitle({ children }: { children: ReactNode }) {
  return (
    <BodyText sizeMatch={['22']} style={styles.name}>
      {children}
    </BodyText>
  );
}

const styles = StyleSheet.create({ name: { color: COLORS.KALE } });
