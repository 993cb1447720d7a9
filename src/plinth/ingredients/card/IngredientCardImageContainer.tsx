import { StyleSheet, View, type ViewProps } from 'react-native';

export type IngredientCardImageContainerProps = ViewProps & {
  /** As on the press surface. */
  isNestedElementFocused?: boolean;
};

/** The layer with the picture and what stands on it. It never takes a press itself, so that the surface below gets it. */
export function IngredientCardImageContainer({
  isNestedElementFocused = false,
  style,
  ...props
}: IngredientCardImageContainerProps) {
  return <View {...props} style={[styles.layer, isNestedElementFocused ? styles.open : styles.closed, style]} />;
}

const styles = StyleSheet.create({
  layer: { zIndex: 1 },
  open: { pointerEvents: 'box-none' },
  closed: { pointerEvents: 'none' },
});
