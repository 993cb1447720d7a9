/*
 * Aligns its texts at the end edge; a style from the caller overrides this.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

export function GiftCardOrderCardExtraDetailsContainer({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.column, style]} />;
}

const styles = StyleSheet.create({ column: { alignItems: 'flex-end' } });
