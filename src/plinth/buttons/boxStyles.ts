/*
 * Holds the background and border of each button palette at rest, pressed and disabled. Small
 * helpers build the entries when the module loads, and `getButtonLook` later picks one by state
 * and lays it over the style that all buttons share. Text and icon colors are kept apart, in
 * `contentColors`.
 */
import { COLORS } from '../theme/colors';
import type { StateLooks } from '../theme/getStateLook';
import { OPACITY } from '../theme/opacity';
import type { ButtonPalette } from './ButtonPalette';

/**
 * Without the border fields, the transparent border of 1 px from `getButtonLook` stays in force,
 * so a button keeps its size whether or not its border shows.
 */
type BoxLook = { backgroundColor: string; borderColor?: string; borderWidth?: number };

/**
 * Leaves the border keys out altogether when there is no color. Keys set to undefined would still
 * be copied by the spread in `getButtonLook` and would displace the base border.
 */
function fill(backgroundColor: string, borderColor?: string): BoxLook {
  return borderColor ? { backgroundColor, borderColor, borderWidth: 1 } : { backgroundColor };
}

/**
 * `TRANSPARENT` is a color itself, while the others are groups of shades, such as `KALE.LIGHTER`.
 */
const { DARK_KALE, KALE, SPINACH, CAUTION, KHAKI, TRANSPARENT } = OPACITY;

/**
 * The look of palettes that name no disabled one. It must stand above `boxStyles`, whose entries
 * read it while the module loads.
 */
const DISABLED = fill(DARK_KALE.LIGHTEST);

/**
 * Leave out `disabled` for the common look. A disabled `white` button gets `rgba(14, 21, 14,
 * 0.08)` that way, whereas `lime` passes its own fill three times and so keeps its ground in every
 * state.
 */
function looks(rest: BoxLook, pressed: BoxLook, disabled = DISABLED) {
  return { rest, pressed, disabled };
}

/** Background and border of a button. */
export const boxStyles: Readonly<Record<ButtonPalette, StateLooks<'pressed' | 'disabled', BoxLook>>> = {
  primary: looks(fill(COLORS.KALE), fill(COLORS.SPINACH)),
  primaryLime: looks(fill(COLORS.KALE), fill(COLORS.SPINACH)),
  primaryOutline: looks(
    fill(KALE.LIGHTEST, COLORS.KALE),
    fill(KALE.LIGHTER, COLORS.KALE),
    fill(DARK_KALE.LIGHTEST, DARK_KALE.LIGHTEST),
  ),
  secondary: looks(fill(TRANSPARENT, COLORS.DARK_KALE), fill(KALE.LIGHTER, COLORS.KALE)),
  sweetCorn: looks(fill(COLORS.SWEET_CORN, COLORS.DARK_KALE), fill(COLORS.SWEET_CORN, COLORS.KALE)),
  caution: looks(fill(TRANSPARENT, COLORS.CAUTION), fill(CAUTION.LIGHTER, COLORS.CAUTION)),
  cautionFill: looks(fill(CAUTION.LIGHTER, COLORS.CAUTION), fill(CAUTION.LIGHT, COLORS.CAUTION)),
  lime: looks(fill(COLORS.LIME), fill(COLORS.LIME), fill(COLORS.LIME)),
  limeOutline: looks(fill(COLORS.LIME, COLORS.DARK_KALE), fill(COLORS.LIME_HOVER, COLORS.DARK_KALE)),
  limeOutlineFull: looks(fill(COLORS.KALE, COLORS.LIME), fill(COLORS.LIME_HOVER, COLORS.LIME)),
  limeOnGreen: looks(fill(COLORS.KALE), fill(COLORS.SPINACH)),
  kale: looks(fill(TRANSPARENT, COLORS.KALE), fill(KALE.LIGHTER, COLORS.KALE)),
  kaleLightest: looks(fill(KALE.LIGHTEST), fill(KALE.LIGHTER)),
  forest: looks(fill(COLORS.FOREST), fill(COLORS.SPINACH)),
  oatmeal: looks(
    fill(COLORS.OATMEAL, COLORS.DARK_KALE),
    fill(COLORS.OATMEAL_HOVER, COLORS.DARK_KALE),
    fill(COLORS.OATMEAL, COLORS.DARK_KALE),
  ),
  quinoa: looks(
    fill(COLORS.QUINOA, COLORS.DARK_KALE),
    fill(COLORS.QUINOA_HOVER, COLORS.DARK_KALE),
    fill(COLORS.QUINOA, COLORS.DARK_KALE),
  ),
  light: looks(fill(COLORS.CREAM), fill(COLORS.CREAM), fill(COLORS.CREAM)),
  cream: looks(fill(TRANSPARENT, COLORS.CREAM), fill(TRANSPARENT, COLORS.CREAM), fill(TRANSPARENT, COLORS.CREAM)),
  outline: looks(
    fill(TRANSPARENT, COLORS.BLACK),
    fill(SPINACH.LIGHTEST, COLORS.BLACK),
    fill(TRANSPARENT, COLORS.CHARCOAL),
  ),
  white: looks(fill(TRANSPARENT, COLORS.WHITE), fill(KALE.LIGHTER, COLORS.WHITE)),
  black: looks(fill(COLORS.BLACK), fill(COLORS.CHARCOAL)),
  muted: looks(fill(DARK_KALE.ALMOST_TRANSPARENT, TRANSPARENT), fill(DARK_KALE.LIGHTEST, TRANSPARENT)),
  premium: looks(fill(COLORS.OLIVE, COLORS.WHITE), fill(KALE.LIGHTER, COLORS.WHITE)),
  spinach: looks(fill(COLORS.SPINACH, TRANSPARENT), fill(SPINACH.DARKER, TRANSPARENT)),
  spinachMuted: looks(fill(SPINACH.NEAR_LIGHTEST, TRANSPARENT), fill(SPINACH.LIGHTER, TRANSPARENT)),
  spinachOutline: looks(fill(COLORS.WHITE, COLORS.SPINACH), fill(SPINACH.DARKER, TRANSPARENT)),
  khakiMuted: looks(fill(KHAKI.LIGHTER, TRANSPARENT), fill(KHAKI.LIGHTEST, TRANSPARENT)),
};
