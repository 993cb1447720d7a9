/*
 * Defines the text styles by scale and font size. Each scale is a compact table of rows, which
 * `makeScale` turns into complete presets when the module loads, and `TYPE_CONFIG` collects the
 * scales by name. A preset is then found in two steps: `TYPE_CONFIG.BODY[14]` has a line height of
 * 18.
 */
import { FONTS, type FontName, type FontWeight } from './fonts';

/**
 * `lineHeight` is a length like `fontSize`, not a multiple of it.
 */
export type TypePreset = {
  fontSize: number;
  fontFamily: FontName;
  fontWeight: FontWeight;
  letterSpacing: number;
  lineHeight: number;
  textTransform?: 'uppercase';
};

/**
 * The last two are both numbers, so the compiler does not notice if they are swapped.
 */
type Row = readonly [fontWeight: FontWeight, letterSpacing: number, lineHeight: number];

function makeScale<Size extends number>(
  fontFamily: FontName,
  rows: Record<Size, Row>,
  more?: Pick<TypePreset, 'textTransform'>,
): Readonly<Record<Size, TypePreset>> {
  // Object keys arrive as texts, so the size is turned back into a number for `fontSize`.
  const presets = Object.entries<Row>(rows).map(([size, [fontWeight, letterSpacing, lineHeight]]) => [
    size,
    { fontSize: Number(size), fontFamily, fontWeight, letterSpacing, lineHeight, ...more },
  ]);
  // The entries are not typed as pairs, so the compiler does not check this result against the
  // return type.
  return Object.fromEntries(presets);
}

export const TITLE = makeScale(FONTS.OSTREL_SERIF, {
  120: ['400', -5, 100],
  110: ['400', -5, 120],
  80: ['300', -4.8, 80],
  64: ['300', -3, 64],
  56: ['300', -2.7, 56],
  48: ['300', -2.4, 52],
  40: ['300', -2, 40],
  36: ['300', -1.08, 36],
  32: ['300', -1.6, 36],
  24: ['300', -0.8, 28],
  18: ['300', -0.8, 20],
  14: ['400', -0.3, 18],
});

export const DISPLAY = makeScale(FONTS.OSTREL_SANS, {
  80: ['400', 0.8, 80],
  56: ['400', 0.6, 56],
  48: ['400', 0.8, 48],
  40: ['400', 0.8, 40],
  32: ['400', 1, 36],
  24: ['400', 1.2, 28],
  16: ['400', 1.2, 20],
});

export const DISPLAY_WIDE = makeScale(FONTS.OSTREL_SANS_WIDE, {
  80: ['400', 0.8, 80],
  40: ['400', 0.8, 40],
  32: ['400', 1, 36],
});

/**
 * Size 40 uses another family than the smaller ones. No size occurs in both parts, so neither
 * replaces an entry of the other.
 */
export const BODY = {
  ...makeScale(FONTS.OSTREL_SANS, { 40: ['400', -0.4, 40] }),
  ...makeScale(FONTS.OSTREL_SANS_TEXT, {
    30: ['400', -0.4, 34],
    24: ['400', -0.4, 28],
    22: ['400', -0.4, 28],
    20: ['400', -0.4, 24],
    18: ['400', -0.2, 24],
    16: ['400', 0, 22],
    14: ['400', 0.1, 18],
    12: ['400', 0.2, 16],
  }),
};

/**
 * Size 18 stands apart because it keeps its case; the smaller labels are in capitals.
 */
export const LABEL = {
  ...makeScale(FONTS.OSTREL_SANS_TEXT, { 18: ['400', 1.2, 22] }),
  ...makeScale(
    FONTS.OSTREL_SANS_TEXT,
    { 16: ['400', 1.2, 20], 14: ['400', 1.2, 18], 12: ['400', 1, 16], 10: ['400', 0.8, 16] },
    { textTransform: 'uppercase' },
  ),
};

export const DECORATIVE = makeScale(FONTS.OSTREL_DECO, {
  48: ['400', 0, 58],
  36: ['400', 0, 44],
  32: ['400', 0, 38],
  24: ['400', 0, 24],
  22: ['400', 0, 26],
});

export const TYPE_CONFIG = { TITLE, DISPLAY, DISPLAY_WIDE, BODY, LABEL, DECORATIVE } as const;

export type TypeScaleName = keyof typeof TYPE_CONFIG;
