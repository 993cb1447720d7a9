import { StyleSheet, View, type ViewProps } from 'react-native';

import { webOnlyStyles } from '@/device/platform/webOnlyStyles';
import { theme } from '@/plinth/theme';

/** The buttons at one end of a header. */
export function HeaderRow(props: ViewProps) {
  return <View {...props} style={[styles.row, offEdges]} />;
}

// The gap leaves each button the room that a thumb needs.
const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[2] } });
// A phone's own header keeps them off the edges of the screen by itself.
const offEdges = webOnlyStyles({ marginInline: theme.spacing[4] });
