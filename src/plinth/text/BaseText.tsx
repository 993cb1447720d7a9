import type { ComponentProps } from 'react';
import { Text as PlatformText } from 'react-native';

import { COLORS } from '../theme/colors';
import { BODY } from '../theme/typeScales';
import { getAdjustedFontFamilyStyles } from './getAdjustedFontFamilyStyles';

export type BaseTextProps = ComponentProps<typeof PlatformText>;

const baseStyle = { ...BODY[18], color: COLORS.DARK_KALE };

export function BaseText({ style, ...props }: BaseTextProps) {
  return <PlatformText {...props} style={getAdjustedFontFamilyStyles([baseStyle, style])} />;
}
