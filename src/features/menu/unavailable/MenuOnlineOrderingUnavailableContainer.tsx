import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { theme, useResponsive } from '@/plinth/theme';

/** The scrim over a menu, with the dialog at its bottom on a phone and in its middle on wider screens. */
export function MenuOnlineOrderingUnavailableContainer({ children }: { children: ReactNode }) {
  const { isXS } = useResponsive().currentBreakpoint;
  return <View style={[styles.scrim, isXS ? styles.bottom : styles.middle]}>{children}</View>;
}

const styles = StyleSheet.create({
  scrim: {
    ...StyleSheet.absoluteFill,
    zIndex: theme.zIndex.modal,
    backgroundColor: theme.colors.OPACITY.DARK_KALE.DARKER,
  },
  bottom: { justifyContent: 'flex-end' },
  middle: { alignItems: 'center', justifyContent: 'center' },
});
