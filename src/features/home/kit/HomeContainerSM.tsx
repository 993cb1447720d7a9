/*
 * Lays its children side by side in a row that grows with its parent.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

import { theme } from '@/plinth/theme';

/** A row of two halves. */
export function HomeContainerSM(props: ViewProps) {
  // `style` follows the spread, so it replaces one from the caller.
  return <View {...props} style={styles.row} />;
}

const styles = StyleSheet.create({
  row: {
    flexGrow: 1,
    flexDirection: 'row',
    minHeight: 480,
    overflow: 'hidden',
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.DARK_KALE,
  },
});
