import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

import { DEFAULT_FONT_FAMILY, FONT_FACE_MAP, type FontWeight, WEIGHT_MAP } from '../theme/fonts';

const weights: ReadonlySet<string> = new Set(Object.values(WEIGHT_MAP));

function isWeight(weight: string): weight is FontWeight {
  return weights.has(weight);
}

function isWeightWord(weight: string): weight is keyof typeof WEIGHT_MAP {
  return Object.hasOwn(WEIGHT_MAP, weight);
}

export function normalizeStyles(styles: StyleProp<TextStyle>) {
  const style = StyleSheet.flatten(styles);
  return {
    ...style,
    fontFamily: style?.fontFamily ?? DEFAULT_FONT_FAMILY,
    fontWeight: style?.fontWeight ?? WEIGHT_MAP.normal,
  };
}

export function getNumericFontWeight(weight: string | number): FontWeight {
  const name = String(weight);
  if (isWeight(name)) return name;
  return isWeightWord(name) ? WEIGHT_MAP[name] : WEIGHT_MAP.normal;
}

/** The family's face for a weight, or else its lightest one. A name that isn't a family is already a face. */
export function getWeightSpecificFont(family: string, weight: FontWeight): string {
  const faces = FONT_FACE_MAP[family];
  return faces?.[weight] ?? Object.values(faces ?? {})[0] ?? family;
}

/** The font face already has the weight. With `fontWeight` as well, a platform would make the letters bolder again. */
export function getAdjustedFontFamilyStyles(styles: StyleProp<TextStyle>): TextStyle {
  const style = normalizeStyles(styles);
  const weight = getNumericFontWeight(style.fontWeight);
  return { ...style, fontFamily: getWeightSpecificFont(style.fontFamily, weight), fontWeight: 'normal' };
}
