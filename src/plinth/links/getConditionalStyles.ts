/*
 * Picks the colour of a link from its palette and its state. The palette gives the colours for
 * rest, hover and focus, two shared ones are added for disabled and active, and `getStateLook`
 * chooses among the five.
 */
import { COLORS } from '../theme/colors';
import { getStateLook } from '../theme/getStateLook';
import { OPACITY } from '../theme/opacity';
import type { PressableState } from '../theme/usePressableState';

/**
 * `LinkPalette` is derived from these keys, so renaming one changes what callers may pass.
 */
const paletteStyles = {
  primary: { rest: COLORS.TEXT_COLOR, hovered: COLORS.SPINACH, focused: COLORS.NEUTRAL_2 },
  primaryWithCautionHover: { rest: COLORS.TEXT_COLOR, hovered: COLORS.CAUTION, focused: COLORS.CAUTION },
  kale: { rest: COLORS.KALE, hovered: COLORS.KALE_HOVER, focused: COLORS.KALE_HOVER },
  'sweet-corn': { rest: COLORS.SWEET_CORN, hovered: COLORS.SQUASH, focused: COLORS.SQUASH },
  white: { rest: COLORS.WHITE, hovered: COLORS.SWEET_CORN, focused: COLORS.SWEET_CORN },
  caution: { rest: COLORS.CAUTION, hovered: OPACITY.CAUTION.DARK, focused: OPACITY.CAUTION.DARK },
} as const;

const generalStyles = { disabled: OPACITY.DARK_KALE.LIGHT, active: COLORS.SPINACH } as const;

export type LinkPalette = keyof typeof paletteStyles;

type LinkFlags = { hasOnPress: boolean; active: boolean; disabled: boolean };

export function getConditionalStyles(
  { isFocused, isHovered }: Pick<PressableState, 'isFocused' | 'isHovered'>,
  palette: LinkPalette,
  { hasOnPress, active, disabled }: LinkFlags,
) {
  const looks = { ...paletteStyles[palette], ...generalStyles };
  // A link with nothing to press ignores the pointer and the focus: with `hasOnPress` false, both
  // flags are false whatever the state says.
  const states = { disabled, active, focused: hasOnPress && isFocused, hovered: hasOnPress && isHovered };
  return { color: getStateLook(looks, states) };
}
