import { StyleSheet, View } from 'react-native';

import type { LocationResult } from '@/domain/locations/LocationResult';
import { theme } from '@/plinth/theme';

export function LocationDetailsMap({ location: _ }: { location: LocationResult }) {
  return <View style={styles.pane} />;
}

const styles = StyleSheet.create({
  pane: { flex: 1, borderRightWidth: 1, borderRightColor: theme.colors.DARK_KALE },
});
