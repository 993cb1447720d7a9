import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useInaccessibleElement } from '@/ui/accessibility/useInaccessibleElement';

interface MenuOnlineOrderingUnavailableCoveredProps {
  isCovered: boolean;
  children: ReactNode;
}

/** What lies under the scrim: neither keyboard nor screen reader gets there, just as no finger does. */
export function MenuOnlineOrderingUnavailableCovered({
  isCovered,
  children,
}: MenuOnlineOrderingUnavailableCoveredProps) {
  return (
    <View {...useInaccessibleElement(isCovered)} style={styles.page}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
