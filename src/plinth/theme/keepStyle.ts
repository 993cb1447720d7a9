import { StyleSheet, type TextStyle } from 'react-native';

const kept = new Map<string, TextStyle>();

/**
 * Makes a style once, and stores it under a name that includes everything on which it depends. This is for elements
 * that occur hundreds of times in a few looks: a browser needs half the time for a style that it already knows.
 */
export function keepStyle(name: string, makeStyle: () => TextStyle): TextStyle {
  const known = kept.get(name);
  if (known) return known;
  const { style } = StyleSheet.create({ style: makeStyle() });
  kept.set(name, style);
  return style;
}
