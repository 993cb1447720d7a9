import type { ComponentProps } from 'react';
import { Platform, Text as PlatformText, StyleSheet, type TextStyle } from 'react-native';

import { COLORS } from '../theme/colors';
import { DEFAULT_FONT_FAMILY, WEIGHT_MAP } from '../theme/fonts';
import { keepStyle } from '../theme/keepStyle';
import { BODY } from '../theme/typeScales';
import { getAdjustedFontFamilyStyles } from './getAdjustedFontFamilyStyles';

export type BaseTextProps = ComponentProps<typeof PlatformText>;

/** A phone's views know both names for what is read out when it changes, its texts only the older one. */
const liveRegion = Platform.OS === 'web' ? 'aria-live' : 'accessibilityLiveRegion';

/** Draws a text in a look, over which the caller's own style goes. */
export function BaseText({ look, style, 'aria-live': live, ...props }: BaseTextProps & { look: TextLook }) {
  const { fontFamily, fontWeight } = StyleSheet.flatten(style) ?? {};
  const needsOtherFace = fontFamily !== undefined || fontWeight !== undefined;
  return (
    <PlatformText
      {...props}
      {...(live && { [liveRegion]: live })}
      style={needsOtherFace ? getAdjustedFontFamilyStyles([look.getDesign(), style]) : [look.drawn, style]}
    />
  );
}

export type TextProps = BaseTextProps & {
  /** A family or a single face of `FONTS`. The size scales bring their own, which wins. */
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
  /** As designed, with a family and a weight: for those who change one of the two. */
  getDesign: () => TextStyle;
  /** As the platform draws it, with the face that has that weight. */
  drawn: TextStyle;
};

/** The name says all that the style depends on. */
export function getTextLook(name: string, makeStyle: () => TextStyle): TextLook {
  const getDesign = () => ({ ...baseStyle, ...makeStyle() });
  return { getDesign, drawn: keepStyle(`text ${name}`, () => getAdjustedFontFamilyStyles(getDesign())) };
}
