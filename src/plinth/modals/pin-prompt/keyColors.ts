import { COLORS } from '../../theme/colors';

/** Of what stands on a key. */
export const keyColors = { light: COLORS.WHITE, dark: COLORS.DARK_KALE } as const;

export type KeyPalette = keyof typeof keyColors;
