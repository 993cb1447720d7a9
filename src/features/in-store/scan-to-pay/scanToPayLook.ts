/*
 * Keeps the colors and sizes of the scan-to-pay screen in tables with one entry per palette, so
 * that components look a style up instead of branching. Some tables hold style objects for views
 * and texts, others bare colors for icons and the code, which take a color as a prop.
 */
import { theme } from '@/plinth/theme';

const { CREAM, DARK_KALE, KALE, CAUTION, WHITE, BLACK, OPACITY } = theme.colors;

/** Premium members get the dark palette. */
export type ScanToPayPalette = 'cream' | 'dark-kale';

/**
 * Only dark entries spread this in. The cream ones do without a border.
 */
const border = { borderWidth: 1, borderColor: CREAM };

export const backgroundPalettes = { cream: { backgroundColor: CREAM }, 'dark-kale': { backgroundColor: DARK_KALE } };

export const backgroundWithBorderPalettes = {
  cream: { backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT },
  'dark-kale': { ...border, backgroundColor: DARK_KALE },
};

export const emptyStylePalettes = {
  cream: { backgroundColor: OPACITY.KALE.LIGHTEST },
  'dark-kale': { ...border, backgroundColor: DARK_KALE },
};

/**
 * The empty object for cream keeps the lookup uniform: it adds nothing to a style list.
 */
export const illustrationPalettes = { cream: {}, 'dark-kale': { borderBottomWidth: 1, borderBottomColor: CREAM } };

export const titlePalettes = { cream: { color: KALE }, 'dark-kale': { color: CREAM } };

export const textPalettes = { cream: { color: DARK_KALE }, 'dark-kale': { color: CREAM } };

export const warningTextPalettes = { cream: { color: CAUTION }, 'dark-kale': { color: CREAM } };

export const iconPalettes = { cream: DARK_KALE, 'dark-kale': CREAM };

export const warningIconPalettes = { cream: CAUTION, 'dark-kale': CREAM };

export const lightIconPalettes = { cream: KALE, 'dark-kale': CREAM };

export const iconBackgroundPalettes = {
  cream: { backgroundColor: OPACITY.KALE.LIGHTEST },
  'dark-kale': { backgroundColor: OPACITY.CREAM.DARK },
};

/** The colors of the code's squares and of its background. */
export const codePalettes = {
  cream: { ground: KALE, squares: WHITE },
  'dark-kale': { ground: CREAM, squares: BLACK },
};

/** In px. The brand can set another size. */
export const HEXAGON_SIZE = 210;

/**
 * Must stay well below the hexagon's size: 125 within 210 leaves 42.5 on each side.
 */
export const QR_CODE_SIZE = 125;
