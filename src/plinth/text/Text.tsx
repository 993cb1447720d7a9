import { DEFAULT_FONT_FAMILY, WEIGHT_MAP } from '../theme/fonts';
import { BaseText, type BaseTextProps } from './BaseText';

export type TextProps = BaseTextProps & {
  /** A family or a single face of `FONTS`. The size scales bring their own, which wins. */
  family?: string;
  bold?: boolean;
  underline?: boolean;
};

export function Text({ family = DEFAULT_FONT_FAMILY, bold, underline, style, ...props }: TextProps) {
  const ownStyle = {
    fontFamily: family,
    fontWeight: bold ? WEIGHT_MAP.bold : WEIGHT_MAP.normal,
    textDecorationLine: underline ? 'underline' : 'none',
  } as const;
  return <BaseText {...props} style={[ownStyle, style]} />;
}
