import { SIZES } from '../theme/sizes';

/** The header's minimum height without its safe area. After scrolling by this distance, its transition is complete. */
export const CUSTOM_NAVIGATION_HEADER_HEIGHT = SIZES[18];
export const CUSTOM_NAVIGATION_HEADER_HORIZONTAL_PADDING = SIZES[4];
export const CUSTOM_NAVIGATION_HEADER_CONTENT_HORIZONTAL_PADDING = SIZES[4];
/** The width that is kept free for a button at the side. */
export const CUSTOM_NAVIGATION_HEADER_BUTTON_SIZE = SIZES[10];
