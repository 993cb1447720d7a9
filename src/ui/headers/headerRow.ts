import { StyleSheet } from 'react-native';

import { theme } from '@/plinth/theme';

/** The gap leaves each button the room that a thumb needs. */
export const { headerRow } = StyleSheet.create({
  headerRow: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[2] },
});
