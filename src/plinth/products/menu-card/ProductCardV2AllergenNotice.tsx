/*
 * Shows an allergen warning as a large chip within the card.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { WarningChip } from '../../ingredients/WarningChip';
import { SIZES } from '../../theme/sizes';

export function ProductCardV2AllergenNotice({ children }: { children: ReactNode }) {
  return (
    <WarningChip chipSize="large" chipStyle={styles.chip} style={styles.text}>
      {children}
    </WarningChip>
  );
}

/**
 * `flex-start` stops the chip from stretching across the column, and `flexShrink` lets it give way
 * when room is short.
 */
const styles = StyleSheet.create({
  chip: { alignSelf: 'flex-start', flexShrink: 1, marginTop: SIZES[3] },
  text: { textAlign: 'left' },
});
