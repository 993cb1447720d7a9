import { COLORS } from '../theme/colors';
import { OPACITY } from '../theme/opacity';
import { SIZES } from '../theme/sizes';

/** Numbers on one line, so that a colour on its way from off to on passes through that of a disabled switch. */
export const SwitchState = { Off: -1, Disabled: 0, On: 1 } as const;

/** The track. */
export const sizeStylesConfigs = {
  small: { width: 48, height: 24, borderRadius: 12 },
  medium: { width: 56, height: 32, borderRadius: 16 },
  large: { width: 64, height: 32, borderRadius: 16 },
} as const;

export type SwitchSize = keyof typeof sizeStylesConfigs;

export const thumbStylesConfigs = {
  small: { width: 20, height: 20 },
  medium: { width: 28, height: 28 },
  large: { width: 28, height: 28 },
} as const;

export const iconsStylesConfigs = {
  small: { paddingHorizontal: SIZES[1], paddingVertical: SIZES[1] },
  medium: { paddingHorizontal: 6, paddingVertical: SIZES[2] },
  large: { paddingHorizontal: SIZES[2], paddingVertical: SIZES[2] },
} as const;

export const THUMB_INSET = 2;

export function getThumbTravel(size: SwitchSize): number {
  return sizeStylesConfigs[size].width - thumbStylesConfigs[size].width - 2 * THUMB_INSET;
}

/** Off, disabled and on. */
const makeTrackColors = (on: string) => [COLORS.LIGHT, OPACITY.DARK_KALE.LIGHTER, on];

export const trackColors = {
  kale: makeTrackColors(COLORS.KALE),
  spinach: makeTrackColors(COLORS.SPINACH),
  success: makeTrackColors(COLORS.SUCCESS),
};

export const thumbColors = [COLORS.WHITE, OPACITY.DARK_KALE.LIGHT, COLORS.WHITE];
