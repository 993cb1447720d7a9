import { SIZES } from '../theme/sizes';

/** Lengths in px. */
export const TOGGLE_SIZE = 64;
export const TOGGLE_ICON_SIZE = 32;
export const DIALOG_PADDING = SIZES[2];
export const DIALOG_SIZE_COLLAPSED = TOGGLE_SIZE;
export const DIALOG_HEIGHT_EXPANDED = TOGGLE_SIZE + 2 * DIALOG_PADDING;

/** Up to this window width, the open dialog fills its space. */
export const SMALL_WINDOW_WIDTH = 460;
/** Below this window width, the values are closer together. */
export const NARROW_WINDOW_WIDTH = 375;
