/*
 * Holds the color of a button's content for each palette at rest, pressed and disabled.
 * `getButtonLook` picks one with the same states as for `boxStyles`, so the two tables must be
 * changed together to keep the text readable on its ground.
 */
import { COLORS } from '../theme/colors';
import type { StateLooks } from '../theme/getStateLook';
import { OPACITY } from '../theme/opacity';
import type { ButtonPalette } from './ButtonPalette';

const { DARK_KALE, KALE, CREAM } = OPACITY;

/**
 * Each argument left out has a fallback: `pressed` repeats `rest`, and `disabled` becomes
 * `DARK_KALE.DARK`. So `looks(COLORS.WHITE)` is white until disabled, and `looks()` names no color
 * at rest or pressed but still has one when disabled.
 */
function looks(rest?: string, pressed = rest, disabled: string = DARK_KALE.DARK) {
  return { rest, pressed, disabled };
}

/** The colour of a button's label, icons and loading dots. Where there is none, each keeps its own default. */
export const contentColors: Readonly<Record<ButtonPalette, StateLooks<'pressed' | 'disabled', string | undefined>>> = {
  primary: looks(COLORS.WHITE),
  primaryLime: looks(COLORS.LIME),
  primaryOutline: looks(COLORS.KALE, COLORS.TEXT_COLOR),
  secondary: looks(COLORS.TEXT_COLOR),
  sweetCorn: looks(COLORS.DARK_KALE),
  caution: looks(COLORS.CAUTION),
  cautionFill: looks(COLORS.CAUTION),
  lime: looks(COLORS.DARK_KALE),
  limeOutline: looks(COLORS.DARK_KALE),
  limeOutlineFull: looks(COLORS.LIME, COLORS.KALE),
  limeOnGreen: looks(COLORS.LIME),
  kale: looks(COLORS.KALE, COLORS.KALE, KALE.LIGHT),
  kaleLightest: looks(COLORS.KALE, COLORS.KALE, KALE.LIGHT),
  forest: looks(COLORS.WHITE),
  oatmeal: looks(),
  quinoa: looks(COLORS.TEXT_COLOR),
  light: looks(COLORS.TEXT_COLOR, COLORS.SPINACH, DARK_KALE.LIGHT),
  cream: looks(COLORS.CREAM, COLORS.CREAM, CREAM.LIGHT),
  outline: looks(),
  white: looks(COLORS.WHITE),
  black: looks(COLORS.WHITE),
  muted: looks(COLORS.TEXT_COLOR, COLORS.KALE, DARK_KALE.LIGHT),
  premium: looks(COLORS.NEUTRAL_6),
  spinach: looks(COLORS.WHITE),
  spinachMuted: looks(COLORS.KALE),
  spinachOutline: looks(COLORS.SPINACH, COLORS.KALE),
  khakiMuted: looks(COLORS.WHITE),
};
