/*
 * Holds the colors of each header palette: a fixed ground, plus pairs for the background and the
 * bottom border. The animation hooks blend each pair by scroll offset, so the order within a pair
 * matters: the first color applies at offset 0, the second once the header's height has been
 * scrolled.
 */
import { COLORS } from '../theme/colors';
import { OPACITY } from '../theme/opacity';

type ColorRange = readonly [atRest: string, scrolled: string];

type HeaderColors = {
  /** The ground of a header that doesn't follow the scrolling. */
  still: string;
  background: ColorRange;
  border: ColorRange;
};

const darkBorder: ColorRange = [OPACITY.DARK_KALE.TRANSPARENT, COLORS.DARK_KALE];
const oatmealBackground: ColorRange = [OPACITY.OATMEAL.ALMOST_TRANSPARENT, COLORS.OATMEAL];

/**
 * `satisfies` checks each entry but keeps the keys literal, so `HeaderPalette` grows with every
 * entry added here.
 */
export const headerPalettes = {
  default: { still: COLORS.APP_BACKGROUND, background: oatmealBackground, border: darkBorder },
  oatmeal: { still: COLORS.OATMEAL, background: oatmealBackground, border: darkBorder },
  cream: {
    still: COLORS.CREAM,
    background: [OPACITY.CREAM.ALMOST_TRANSPARENT, COLORS.CREAM],
    border: darkBorder,
  },
  kale: {
    still: COLORS.KALE,
    background: [OPACITY.KALE.ALMOST_TRANSPARENT, COLORS.KALE],
    border: [OPACITY.KALE.TRANSPARENT, COLORS.KALE],
  },
  'dark-kale': {
    still: COLORS.DARK_KALE,
    background: [OPACITY.DARK_KALE.ALMOST_TRANSPARENT, COLORS.DARK_KALE],
    border: [OPACITY.CREAM.TRANSPARENT, COLORS.CREAM],
  },
} as const satisfies Record<string, HeaderColors>;

export type HeaderPalette = keyof typeof headerPalettes;
