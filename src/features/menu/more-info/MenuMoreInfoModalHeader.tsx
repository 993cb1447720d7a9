import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { theme } from '@/plinth/theme';

import { MORE_INFO_MODAL_HEADER_ICON_SIZE } from './MORE_INFO_MODAL_HEADER_ICON_SIZE';

export function MenuMoreInfoModalHeader({ children }: { children: ReactNode }) {
  return <View style={styles.row}>{children}</View>;
}

const gap = theme.spacing[4];

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap,
    // As much as the close button takes on the other side, so that the heading stands in the middle.
    paddingLeft: MORE_INFO_MODAL_HEADER_ICON_SIZE + gap,
  },
});
