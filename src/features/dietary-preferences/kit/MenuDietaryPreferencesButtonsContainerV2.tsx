import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { theme } from '@/plinth/theme';

/** Rows of chips, each as wide as its name. */
export function MenuDietaryPreferencesButtonsContainerV2({ children }: PropsWithChildren) {
  return <View style={styles.rows}>{children}</View>;
}

const styles = StyleSheet.create({
  rows: { width: '100%', flexDirection: 'row', flexWrap: 'wrap', gap: theme.spacing[3] },
});
