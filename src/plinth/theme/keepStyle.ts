import { StyleSheet, type TextStyle } from 'react-native';

const kept = new Map<string, TextStyle>();

/**
 * Makes a style once, under a name that says all it depends on. For what is drawn by the hundred in a handful of looks:
 * a browser needs half the time for a style that it has seen registered.
 */
export function keepStyle(name: string, makeStyle: () => TextStyle): TextStyle {
  const known = kept.get(name);
  if (known) return known;
  const { style } = StyleSheet.create({ style: makeStyle() });
  kept.set(name, style);
  return style;
}
