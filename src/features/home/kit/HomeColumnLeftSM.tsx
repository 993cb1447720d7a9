import { StyleSheet, View, type ViewProps } from 'react-native';

import { theme } from '@/plinth/theme';

/** Its content begins where the columns of all other pages begin. */
export function HomeColumnLeftSM(props: ViewProps) {
  return (
    <View style={styles.half}>
      <View {...props} style={styles.texts} />
    </View>
  );
}

const styles = StyleSheet.create({
  half: { flex: 1, alignItems: 'flex-end', justifyContent: 'center' },
  texts: { width: '100%', maxWidth: 760, padding: theme.spacing[10], gap: theme.spacing[2] },
});
