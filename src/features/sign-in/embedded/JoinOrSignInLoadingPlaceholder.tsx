import { StyleSheet, View } from 'react-native';

import { LoadingPlaceholder } from '@/plinth/loading';
import { theme } from '@/plinth/theme';

/** Covers the sign-in page while its next step is on its way. */
export function JoinOrSignInLoadingPlaceholder() {
  return (
    <View style={styles.cover}>
      <LoadingPlaceholder rows={2} rowHeight={80} palette="cream" />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    zIndex: theme.zIndex.popover,
    backgroundColor: theme.colors.APP_BACKGROUND,
  },
});
