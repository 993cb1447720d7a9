import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ShadowDivider } from '@/plinth/headers';
import { theme, useResponsive } from '@/plinth/theme';

/** Holds the lists: over a phone's map, which stays in reach wherever no list is drawn, or else beside the map. */
export function LocationResultsListsContainer({ children }: { children: ReactNode }) {
  const { isXS } = useResponsive().currentBreakpoint;
  if (isXS) return <View style={styles.overMap}>{children}</View>;
  return (
    <View style={styles.besideMap}>
      {children}
      <View style={styles.shadow}>
        <ShadowDivider height={theme.spacing[4]} color={theme.colors.APP_BACKGROUND} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  overMap: { ...StyleSheet.absoluteFill, zIndex: theme.zIndex.fixed, pointerEvents: 'box-none' },
  besideMap: { flex: 1 },
  shadow: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
});
