import type { TextStyle } from 'react-native';

import { COLORS } from '../theme/colors';
import { keepStyle } from '../theme/keepStyle';
import { BODY } from '../theme/typeScales';
import { getAdjustedFontFamilyStyles } from './getAdjustedFontFamilyStyles';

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
