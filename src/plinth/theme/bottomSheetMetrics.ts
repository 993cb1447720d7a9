import { theme } from './theme';

export const BOTTOM_SHEET_TOP_HANDLER_HEIGHT = 32;
export const BOTTOM_SHEET_TOP_HANDLER_PLACEHOLDER_HEIGHT = theme.spacing[4];
export const BOTTOM_SHEET_SHADOW_HEIGHT = 12;
export const BOTTOM_SHEET_SHADOW_TOP_POSITION = -12;
export const BOTTOM_SHEET_SHADOW_OFFSET = 6;
