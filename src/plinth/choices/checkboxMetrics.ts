/*
 * Fixes a checkbox's sizes and colors as theme values, with the icon on a smaller size step than
 * the box.
 */
import { COLORS } from '../theme/colors';
import { OPACITY } from '../theme/opacity';
import { SIZES } from '../theme/sizes';

export const CHECKBOX_SIZE = SIZES[6];
export const CHECKBOX_ICON_SIZE = SIZES[4];
export const CHECKBOX_COLOR = COLORS.KALE;
export const CHECKBOX_ICON_COLOR = COLORS.WHITE;
export const CHECKBOX_DISABLED_COLOR = COLORS.GRAY;
export const CHECKBOX_HOVER_COLOR = OPACITY.KALE.LIGHTEST;
