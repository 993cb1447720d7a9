/*
 * Maps each chip palette and state to the colors of its box and its text. Both tables share the
 * same keys, so one palette and one state pick a matching pair.
 */
import { COLORS } from '../theme/colors';
import { OPACITY } from '../theme/opacity';

export type ChipState = 'default' | 'hovered' | 'active' | 'disabled';

const restBox = { backgroundColor: OPACITY.DARK_KALE.ALMOST_TRANSPARENT, borderColor: OPACITY.TRANSPARENT };
const disabledBox = { backgroundColor: OPACITY.DARK_KALE.LIGHTER, borderColor: OPACITY.TRANSPARENT };
const outlinedBox = { backgroundColor: OPACITY.KALE.LIGHTEST, borderColor: COLORS.GREEN_2 };

/**
 * The hovered `primary` entry sets no border color, so the border is left to the styles it is
 * combined with.
 */
export const boxStyles = {
  primary: {
    default: restBox,
    hovered: { backgroundColor: OPACITY.SPINACH.LIGHTER },
    active: { backgroundColor: COLORS.KALE, borderColor: COLORS.KALE },
    disabled: disabledBox,
  },
  primaryOutline: { default: restBox, hovered: outlinedBox, active: outlinedBox, disabled: disabledBox },
} as const;

export type ChipPalette = keyof typeof boxStyles;

const textColors = {
  default: { color: COLORS.DARK_KALE },
  hovered: { color: COLORS.BLACK },
  disabled: { color: OPACITY.DARK_KALE.DARK },
};

/**
 * The palettes differ only in the active text. In `primaryOutline`, hovered and active share a
 * box, so the text color alone tells them apart.
 */
export const textStyles: Readonly<Record<ChipPalette, Record<ChipState, { color: string }>>> = {
  primary: { ...textColors, active: { color: COLORS.OATMEAL } },
  primaryOutline: { ...textColors, active: { color: COLORS.DARK_KALE } },
};
