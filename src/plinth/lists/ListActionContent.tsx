/*
 * Stacks a row's contents in a column that takes the free width, and renders nothing without
 * children.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

export function ListActionContent({ style, ...props }: ViewProps) {
  return props.children ? <View {...props} style={[styles.column, style]} /> : null;
}

const styles = StyleSheet.create({ column: { flex: 1 } });
