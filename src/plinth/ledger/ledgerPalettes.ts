/*
 * Maps the names of ledger palettes to the theme's text colours.
 */
import { COLORS } from '../theme/colors';

export const ledgerPalettes = {
  success: { color: COLORS.SUCCESS },
  standard: { color: COLORS.TEXT_COLOR },
  caution: { color: COLORS.CAUTION },
} as const;

export type LedgerPalette = keyof typeof ledgerPalettes;
