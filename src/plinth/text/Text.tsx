import { DEFAULT_FONT_FAMILY, WEIGHT_MAP } from '../theme/fonts';
import { BaseText, type BaseTextProps } from './BaseText';
import { getTextLook } from './getTextLook';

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
