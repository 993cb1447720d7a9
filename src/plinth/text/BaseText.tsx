/*
 * Draws a platform text in a given look and chooses between two ways of styling it, depending on
 * whether the caller's style sets the font.
 */
import type { ComponentProps } from 'react';
import { Text as PlatformText, StyleSheet } from 'react-native';

import { getAdjustedFontFamilyStyles } from './getAdjustedFontFamilyStyles';
import type { TextLook } from './getTextLook';

export type BaseTextProps = ComponentProps<typeof PlatformText>;

/** Draws a text in a look, over which the caller's own style goes. */
export function BaseText({ look, style, ...props }: BaseTextProps & { look: TextLook }) {
  const { fontFamily, fontWeight } = StyleSheet.flatten(style) ?? {};
  const needsOtherFace = fontFamily !== undefined || fontWeight !== undefined;
  // A fontWeight of '700' in the style takes the first branch; a style with just a color keeps
  // look.drawn.
  return (
    <PlatformText
      {...props}
      style={needsOtherFace ? getAdjustedFontFamilyStyles([look.getDesign(), style]) : [look.drawn, style]}
    />
  );
}
