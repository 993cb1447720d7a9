/*
 * Joins the standard glyphs with signs built here from lines and from the bag's two glyphs. Path
 * strings used more than once are constants, so the thin and bold versions of a sign keep one
 * shape.
 */
import { COLORS } from '../theme/colors';
import type { Artwork } from './Drawing';
import { drawLine } from './drawLine';
import { standardGlyphs } from './glyphs';

const bagWithPlus: Artwork = {
  grid: [256, 256],
  paths: [{ d: standardGlyphs.IconBagStroke }, { d: 'M128 112V168M100 140H156', lineWidth: 16 }],
};

function fillBag(color: string): Artwork {
  // The outline comes second, so the coloured fill can't cover it.
  return { grid: [256, 256], paths: [{ d: standardGlyphs.IconBagFill, color }, { d: standardGlyphs.IconBagStroke }] };
}

const minus = 'M3.75 12H20.25';
const plus = `${minus}M12 3.75V20.25`;
const check = 'M3.75 13.5L9 18.75L21 6.75';

/**
 * The spread comes first, so an entry below replaces a glyph of the same name.
 */
export const StandardIcons = {
  ...standardGlyphs,
  IconAddToBag: bagWithPlus,
  IconArrowLeft: drawLine('M20.25 12H3.75M10.5 5.25L3.75 12L10.5 18.75'),
  IconArrowOut: drawLine('M6 18L18 6M8.25 6H18V15.75'),
  IconArrowRight: drawLine('M3.75 12H20.25M13.5 5.25L20.25 12L13.5 18.75'),
  IconBadgeTrash: drawLine(
    'M3 12A9 9 0 0 1 21 12A9 9 0 0 1 3 12M7.75 9H16.25M10.5 9V7.25H13.5V9M9 9L9.5 16.5H14.5L15 9',
  ),
  IconBagFillLime: fillBag(COLORS.LIME),
  IconBagHover: fillBag(COLORS.LIME_HOVER),
  IconBagPlus: bagWithPlus,
  IconCaretDown: drawLine('M4.5 9L12 16.5L19.5 9'),
  IconCaretLeft: drawLine('M15 4.5L7.5 12L15 19.5'),
  IconCaretRight: drawLine('M9 4.5L16.5 12L9 19.5'),
  IconCaretUp: drawLine('M4.5 15L12 7.5L19.5 15'),
  IconCheck: drawLine(check),
  IconCheck2: drawLine(check, 2.5),
  IconClose: drawLine('M5.25 5.25L18.75 18.75M18.75 5.25L5.25 18.75'),
  IconMenu: drawLine('M3.75 6H20.25M3.75 12H20.25M3.75 18H20.25'),
  IconMinus: drawLine(minus),
  IconMinus2: drawLine(minus, 2),
  IconPlus: drawLine(plus),
  IconPlus2: drawLine(plus, 2),
} as const;
