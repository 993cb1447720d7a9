/*
 * Frames the message and the button as a dialog, named by the text that the message also shows.
 * The breakpoint decides its shape.
 */
import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { theme, useResponsive } from '@/plinth/theme';

import { unavailableText } from './unavailableText';

export function MenuOnlineOrderingUnavailableDialog({ children }: { children: ReactNode }) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <View
      role="dialog"
      aria-label={formatMessage(unavailableText)}
      style={[styles.panel, isXS ? styles.sheet : styles.card]}
    >
      {children}
    </View>
  );
}

/**
 * On the smallest breakpoint the panel is a full-width sheet with only its upper corners rounded,
 * as it sits on the screen's bottom edge. Otherwise it is a card of 420, or less where the space
 * is narrower.
 */
const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    gap: theme.spacing[6],
    paddingVertical: theme.spacing[10],
    paddingHorizontal: theme.spacing[6],
    backgroundColor: theme.colors.CREAM,
  },
  sheet: { width: '100%', borderTopLeftRadius: theme.radius.xlarge, borderTopRightRadius: theme.radius.xlarge },
  card: { width: 420, maxWidth: '100%', borderRadius: theme.radius.xlarge },
});
