import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { theme, useResponsive } from '@/plinth/theme';

export function MenuMoreInfoContainer({ children }: { children: ReactNode }) {
  const { isXS } = useResponsive().currentBreakpoint;
  return <ScrollView contentContainerStyle={[styles.content, isXS && styles.narrowContent]}>{children}</ScrollView>;
}

const styles = StyleSheet.create({
  content: { padding: theme.spacing[6], gap: theme.spacing[6] },
  narrowContent: { paddingHorizontal: theme.spacing[4] },
});
