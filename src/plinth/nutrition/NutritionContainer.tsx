import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SIZES } from '../theme/sizes';

/** Holds the floating dialog at the right edge. What lies beside it can be pressed. */
export function NutritionContainer({ children }: { children: ReactNode }) {
  return <View style={styles.container}>{children}</View>;
}

const styles = StyleSheet.create({
  container: { width: '100%', alignItems: 'flex-end', paddingTop: SIZES[2], pointerEvents: 'box-none' },
});
