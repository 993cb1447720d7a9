import { StyleSheet, View, type ViewProps } from 'react-native';

/** The chip, and at the far end what else there is to say about the ingredient. */
export function ActiveIngredientContainer({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.row, style]} />;
}

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
