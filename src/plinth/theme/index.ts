export {
  BOTTOM_SHEET_SHADOW_HEIGHT,
  BOTTOM_SHEET_SHADOW_OFFSET,
  BOTTOM_SHEET_SHADOW_TOP_POSITION,
  BOTTOM_SHEET_TOP_HANDLER_HEIGHT,
  BOTTOM_SHEET_TOP_HANDLER_PLACEHOLDER_HEIGHT,
  theme,
} from './bottomSheetMetrics';
export { BREAKPOINTS, type BreakpointFlags, LG, MD, SM, XS } from './breakpoints';
export {
  BLUE_ALIASES,
  BLUE_SCALE,
  COLORS,
  GENERAL,
  GREEN_ALIASES,
  GREEN_SCALE,
  HOVER,
  KHAKI_ALIASES,
  KHAKI_SCALE,
  NEUTRAL_ALIASES,
  NEUTRAL_SCALE,
  PINK_ALIASES,
  PINK_SCALE,
  REWARDS_PLUS,
  SEASONAL,
  STATUS,
} from './colors';
export { ELEVATIONS } from './elevations';
export { useDynamicGrowthSize, useFluidSize, useResponsiveGutterSpacing } from './fluidSizes';
export {
  DEFAULT_FONT_FAMILY,
  FONT_FACE_MAP,
  FONTS,
  type FontName,
  type FontWeight,
  WEIGHT_MAP,
} from './fonts';
export { OPACITY } from './opacity';
export { type PressableState, usePressableState } from './pressables';
export { RADIUS } from './radius';
export { RESPONSIVE_TYPE_SIZE_MAP, type ResponsiveTypeSize } from './responsiveTypeSizes';
export type { SpacingStep } from './sizes';
export { TRANSITIONS } from './transitions';
export {
  BODY,
  DECORATIVE,
  DISPLAY,
  DISPLAY_WIDE,
  LABEL,
  TITLE,
  TYPE_CONFIG,
  type TypePreset,
  type TypeScaleName,
} from './typeScales';
export { useOrderAppFonts } from './useOrderAppFonts';
export { getBreakpointsByMinWidth, type Responsive, useResponsive } from './useResponsive';
export { useStyle } from './useStyle';
export { useUniqueNativeID } from './useUniqueNativeID';
export { Z_INDEX } from './zIndex';
