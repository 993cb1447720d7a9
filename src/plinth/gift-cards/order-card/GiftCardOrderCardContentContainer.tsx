/*
 * Takes the width left in the row, pushing later parts to its end.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

export function GiftCardOrderCardContentContainer({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.column, style]} />;
}

const styles = StyleSheet.create({ column: { flex: 1 } });
