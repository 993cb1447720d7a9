import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { theme } from '@/plinth/theme';

export function MenuTopDownCategoriesItemDetailsContainer({ children }: { children: ReactNode }) {
  return <View style={styles.column}>{children}</View>;
}

const styles = StyleSheet.create({ column: { flex: 1, gap: theme.spacing[1] } });
