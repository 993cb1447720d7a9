import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Keeps its height without a label, so that the names of a row of cards stand on one line. */
export function ProductCardV2LabelContainer({ children }: { children?: ReactNode }) {
  return <View style={styles.box}>{children}</View>;
}

const styles = StyleSheet.create({ box: { minHeight: 22, justifyContent: 'flex-end' } });
