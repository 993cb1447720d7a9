import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useResponsive } from '@/plinth/theme';
import { Main } from '@/ui/page/PageWrapper';

interface StepAreaProps {
  /** The step's name for screen readers. */
  label: string;
  children?: ReactNode;
}

/** The content of a step. On phones it is the page itself, and otherwise a dialog. */
export function StepArea({ label, children }: StepAreaProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <View {...(!isXS && { role: 'dialog', 'aria-modal': true, 'aria-label': label })} style={styles.area}>
      <Main aria-label={isXS ? label : undefined} style={styles.area}>
        {children}
      </Main>
    </View>
  );
}

const styles = StyleSheet.create({ area: { flexGrow: 1, flexShrink: 1, maxHeight: '100%' } });
