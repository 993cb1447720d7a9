import { COLORS } from '../theme/colors';
import { OPACITY } from '../theme/opacity';

/** Pairs hold the colour of an inactive tab and that of the active one. */
const onLight = {
  label: [COLORS.CHARCOAL, COLORS.DARK_KALE],
  underline: [OPACITY.TRANSPARENT, COLORS.DARK_KALE],
  border: COLORS.GRAY,
};
const onDark = {
  label: [OPACITY.OATMEAL.DARK, COLORS.OATMEAL],
  underline: [COLORS.KALE, COLORS.SWEET_CORN],
  border: COLORS.KALE,
};

export const tabPalettes = { primary: onLight, cream: onLight, premium: onDark, 'dark-kale': onDark };

export type TabPalette = keyof typeof tabPalettes;
