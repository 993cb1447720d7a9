/** Names with a blank, and the two short ones, are families. Names with a hyphen are single faces. */
export const FONTS = {
  OSTREL_SERIF: 'Ostrel Serif',
  OSTREL_SERIF_LIGHT: 'OstrelSerif-Light',
  OSTREL_SERIF_REGULAR: 'OstrelSerif-Regular',
  OSTREL_SANS: 'OstrelSans',
  OSTREL_SANS_REGULAR: 'OstrelSans-Regular',
  OSTREL_SANS_BOLD: 'OstrelSans-Bold',
  OSTREL_SANS_TEXT: 'OstrelSans Text',
  OSTREL_SANS_TEXT_REGULAR: 'OstrelSansText-Regular',
  OSTREL_SANS_TEXT_BOLD: 'OstrelSansText-Bold',
  OSTREL_SANS_NARROW: 'OstrelSans Narrow',
  OSTREL_SANS_NARROW_REGULAR: 'OstrelSansNarrow-Regular',
  OSTREL_SANS_NARROW_BOLD: 'OstrelSansNarrow-Bold',
  OSTREL_SANS_WIDE: 'OstrelSans Wide',
  OSTREL_SANS_WIDE_REGULAR: 'OstrelSansWide-Regular',
  OSTREL_SANS_WIDE_BOLD: 'OstrelSansWide-Bold',
  OSTREL_SANS_CONDENSED: 'OstrelSans Condensed',
  OSTREL_SANS_CONDENSED_BOLD: 'OstrelSansCondensed-Bold',
  OSTREL_DECO: 'OstrelDeco',
  OSTREL_DECO_REGULAR: 'OstrelDeco-Regular',
  OSTREL_DECO_REGULAR_ITALIC: 'OstrelDeco-RegularItalic',
  OSTREL_DECO_SEMIBOLD: 'OstrelDeco-Semibold',
  OSTREL_DECO_SEMIBOLD_ITALIC: 'OstrelDeco-SemiboldItalic',
} as const;

/**
 * The union of the texts, not of the keys. `fontFiles` is a record over it, so a name that is
 * added to `FONTS` without a file there does not compile.
 */
export type FontName = (typeof FONTS)[keyof typeof FONTS];

/**
 * A family rather than a single face, so it is also a key of `FONT_FACE_MAP`, where a weight leads
 * to the face.
 */
export const DEFAULT_FONT_FAMILY = FONTS.OSTREL_SANS_TEXT;

/**
 * Several words share a weight: 'semi bold' and 'demi bold' both give '600'. The values are texts,
 * and `as const` keeps them as literals, from which `FontWeight` is made.
 */
export const WEIGHT_MAP = {
  thin: '100',
  hairline: '100',
  'extra light': '200',
  'ultra light': '200',
  light: '300',
  normal: '400',
  regular: '400',
  medium: '500',
  'semi bold': '600',
  'demi bold': '600',
  bold: '700',
  'extra bold': '800',
  'ultra bold': '800',
  black: '900',
  heavy: '900',
} as const;

/**
 * Repeated values collapse in the union, which leaves the nine texts from '100' to '900'.
 */
export type FontWeight = (typeof WEIGHT_MAP)[keyof typeof WEIGHT_MAP];

/**
 * Partial, because no family has a face for every weight: the condensed one has an entry for 700
 * only, so looking up '400' in it gives undefined. A caller has to handle that. Number keys such
 * as 700 become texts in an object, so they match `FontWeight`.
 */
type FaceByWeight = Readonly<Partial<Record<FontWeight, FontName>>>;

/** The faces that each family has. The serif has no bold one, so its regular face is used beside the light one. */
export const FONT_FACE_MAP: Readonly<Record<string, FaceByWeight>> = {
  [FONTS.OSTREL_SERIF]: {
    300: FONTS.OSTREL_SERIF_LIGHT,
    400: FONTS.OSTREL_SERIF_REGULAR,
    700: FONTS.OSTREL_SERIF_REGULAR,
  },
  [FONTS.OSTREL_SANS]: { 400: FONTS.OSTREL_SANS_REGULAR, 700: FONTS.OSTREL_SANS_BOLD },
  [FONTS.OSTREL_SANS_TEXT]: { 400: FONTS.OSTREL_SANS_TEXT_REGULAR, 700: FONTS.OSTREL_SANS_TEXT_BOLD },
  [FONTS.OSTREL_SANS_NARROW]: { 400: FONTS.OSTREL_SANS_NARROW_REGULAR, 700: FONTS.OSTREL_SANS_NARROW_BOLD },
  [FONTS.OSTREL_SANS_WIDE]: { 400: FONTS.OSTREL_SANS_WIDE_REGULAR, 700: FONTS.OSTREL_SANS_WIDE_BOLD },
  [FONTS.OSTREL_SANS_CONDENSED]: { 700: FONTS.OSTREL_SANS_CONDENSED_BOLD },
  [FONTS.OSTREL_DECO]: { 400: FONTS.OSTREL_DECO_REGULAR, 600: FONTS.OSTREL_DECO_SEMIBOLD },
};
