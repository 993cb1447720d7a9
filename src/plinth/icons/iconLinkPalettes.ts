/*
 * Holds the colours of an icon link, by palette and then by state, separately for the icon and the
 * box behind it. Palettes that share looks take them from the constants above the table. The
 * table's keys are also the type of valid palette names, so a new entry extends that type by
 * itself.
 */
import { COLORS } from '../theme/colors';
import type { StateLooks } from '../theme/getStateLook';
import { OPACITY } from '../theme/opacity';

/**
 * Every palette gives a `rest` look for both parts and may leave out other states, as `kale` does
 * for a hovered icon. The box has no look of its own for disabled or focused.
 */
type IconLinkLooks = {
  icon: StateLooks<'disabled' | 'pressed' | 'focused' | 'hovered', string>;
  box: StateLooks<'pressed' | 'hovered', string>;
};

const { CREAM, CHARCOAL, BLACK, KALE_HOVER, OATMEAL, WHITE, DARK_KALE } = COLORS;
/**
 * Has no pressed look, so a palette that spreads it adds its own, as `light` does.
 */
const faint = { rest: OPACITY.TRANSPARENT, hovered: OPACITY.DARK_KALE.ALMOST_TRANSPARENT };
const tinted = {
  rest: OPACITY.DARK_KALE.ALMOST_TRANSPARENT,
  hovered: OPACITY.DARK_KALE.LIGHTEST,
  pressed: OPACITY.DARK_KALE.LIGHTER,
};
const creamIcon = { rest: CREAM, disabled: OPACITY.DARK_KALE.LIGHTER };
/**
 * Lacks `rest`, which each palette using it must supply. Hovered and pressed are equal, so
 * pressing a hovered box doesn't change its colour.
 */
const oatmealPress = { hovered: OPACITY.OATMEAL.LIGHTER, pressed: OPACITY.OATMEAL.LIGHTER };

/**
 * `satisfies` checks each entry but keeps the exact keys. A `Record<string, …>` annotation would
 * widen `IconLinkPalette` to any string.
 */
export const iconLinkPalettes = {
  light: {
    icon: { rest: CHARCOAL, hovered: BLACK, focused: CHARCOAL, pressed: BLACK, disabled: OPACITY.DARK_KALE.LIGHT },
    box: { ...faint, pressed: OPACITY.DARK_KALE.LIGHTEST },
  },
  'light-semi-transparent': {
    icon: { rest: DARK_KALE, disabled: OPACITY.DARK_KALE.LIGHT },
    box: { rest: OPACITY.WHITE.DARKER, hovered: OPACITY.WHITE.DARKEST, pressed: WHITE },
  },
  'lighter-semi-transparent': {
    icon: { rest: WHITE, disabled: OPACITY.WHITE.LIGHT },
    box: { rest: OPACITY.WHITE.LIGHT, hovered: OPACITY.WHITE.DARK, pressed: OPACITY.WHITE.DARKER },
  },
  kale: {
    icon: creamIcon,
    box: { rest: COLORS.KALE, hovered: KALE_HOVER, pressed: KALE_HOVER },
  },
  cream: {
    icon: creamIcon,
    box: { rest: OPACITY.TRANSPARENT, hovered: OPACITY.CREAM.ALMOST_TRANSPARENT, pressed: OPACITY.CREAM.LIGHTEST },
  },
  'oatmeal-semi-transparent': {
    icon: { rest: WHITE, disabled: OPACITY.DARK_KALE.LIGHTER },
    box: { rest: OPACITY.OATMEAL.DARK, ...oatmealPress },
  },
  'oatmeal-almost-transparent': {
    icon: creamIcon,
    box: { rest: OPACITY.OATMEAL.ALMOST_TRANSPARENT, ...oatmealPress },
  },
  'dark-kale': {
    icon: { rest: DARK_KALE, hovered: BLACK, focused: CHARCOAL, pressed: BLACK, disabled: OPACITY.DARK_KALE.LIGHTER },
    box: tinted,
  },
  muted: {
    icon: { rest: CHARCOAL, hovered: BLACK, focused: CHARCOAL, pressed: BLACK, disabled: OPACITY.DARK_KALE.LIGHT },
    box: tinted,
  },
  dark: {
    icon: { rest: OATMEAL, disabled: OPACITY.OATMEAL.LIGHT },
    box: { rest: OPACITY.TRANSPARENT, hovered: OPACITY.OATMEAL.ALMOST_TRANSPARENT, pressed: OPACITY.OATMEAL.LIGHTEST },
  },
  premium: {
    icon: { rest: CREAM, disabled: OPACITY.KALE.LIGHTER },
    box: { rest: OPACITY.KALE.DARKER, hovered: OPACITY.KALE.LIGHTEST, pressed: OPACITY.KALE.LIGHTER },
  },
} as const satisfies Record<string, IconLinkLooks>;

export type IconLinkPalette = keyof typeof iconLinkPalettes;
