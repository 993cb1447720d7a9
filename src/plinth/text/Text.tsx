import type { ComponentProps } from 'react';
import { Platform, Text as PlatformText, StyleSheet, type TextStyle } from 'react-native';

import { COLORS } from '../theme/colors';
import { DEFAULT_FONT_FAMILY, WEIGHT_MAP } from '../theme/fonts';
import { keepStyle } from '../theme/keepStyle';
import { BODY } from '../theme/typeScales';
import { getAdjustedFontFamilyStyles } from './getAdjustedFontFamilyStyles';
import { separateTexts } from './separateTexts';

export type BaseTextProps = ComponentProps<typeof PlatformText>;

/** A phone's views know both names of this prop, but its texts only the older one. */
const liveRegion = Platform.OS === 'web' ? 'aria-live' : 'accessibilityLiveRegion';

/** Draws a text with a look. The caller's own style takes precedence. */
export function BaseText({ look, style, 'aria-live': live, children, ...props }: BaseTextProps & { look: TextLook }) {
  const { fontFamily, fontWeight } = StyleSheet.flatten(style) ?? {};
  const needsOtherFace = fontFamily !== undefined || fontWeight !== undefined;
  return (
    <PlatformText
      {...props}
      {...(live && { [liveRegion]: live })}
      style={needsOtherFace ? getAdjustedFontFamilyStyles([look.getDesign(), style]) : [look.drawn, style]}
    >
      {separateTexts(children)}
    </PlatformText>
  );
}

export type TextProps = BaseTextProps & {
  /** A family or a single face of `FONTS`. The size scales have their own family, which takes precedence. */
  family?: string;
  bold?: boolean;
  underline?: boolean;
};

export const boldStyle = { fontWeight: WEIGHT_MAP.bold };

export const underlineStyle = { textDecorationLine: 'underline' } as const;

export function Text({ family = DEFAULT_FONT_FAMILY, bold = false, underline = false, ...props }: TextProps) {
  const look = getTextLook(`${family} ${bold} ${underline}`, () => ({
    fontFamily: family,
    ...(bold && boldStyle),
    ...(underline && underlineStyle),
  }));
  return <BaseText {...props} look={look} />;
}

const baseStyle: TextStyle = { ...BODY[18], color: COLORS.DARK_KALE };

export type TextLook = {
  /** The style with its family and weight, for a caller that changes one of them. */
  getDesign: () => TextStyle;
  /** The style for the platform, with the font face for that weight. */
  drawn: TextStyle;
};

/** Makes a look. All values on which the style depends must be in the name, under which it is stored. */
export function getTextLook(name: string, makeStyle: () => TextStyle): TextLook {
  const getDesign = () => ({ ...baseStyle, ...makeStyle() });
  return { getDesign, drawn: keepStyle(`text ${name}`, () => getAdjustedFontFamilyStyles(getDesign())) };
}
