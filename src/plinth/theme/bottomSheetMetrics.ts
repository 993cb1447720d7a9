import { BREAKPOINTS } from './breakpoints';
import { COLORS } from './colors';
import { ELEVATIONS } from './elevations';
import { RADIUS } from './radius';
import { SIZES } from './sizes';
import { TRANSITIONS } from './transitions';
import { Z_INDEX } from './zIndex';

export const theme = {
  colors: COLORS,
  breakpoints: BREAKPOINTS,
  spacing: SIZES,
  radius: RADIUS,
  elevations: ELEVATIONS,
  transitions: TRANSITIONS,
  zIndex: Z_INDEX,
} as const;

export const BOTTOM_SHEET_TOP_HANDLER_HEIGHT = 32;

export const BOTTOM_SHEET_TOP_HANDLER_PLACEHOLDER_HEIGHT = theme.spacing[4];

export const BOTTOM_SHEET_SHADOW_HEIGHT = 12;

export const BOTTOM_SHEET_SHADOW_TOP_POSITION = -12;

export const BOTTOM_SHEET_SHADOW_OFFSET = 6;
