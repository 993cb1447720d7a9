/*
 * Ties each palette name to a theme color and derives the name type from that record, so both stay
 * in step. The padding comes from the size scale.
 */
import { COLORS } from '../theme/colors';
import { SIZES } from '../theme/sizes';

export const noticeBannerPalettes = {
  neutral: COLORS.LINEN,
  cream: COLORS.CREAM,
  success: COLORS.CUCUMBER,
  caution: COLORS.PEACH,
} as const;

export type NoticeBannerPalette = keyof typeof noticeBannerPalettes;

export type NoticeBannerPadding = { top: number; right: number; bottom: number; left: number };

export const NOTICE_BANNER_PADDING: NoticeBannerPadding = {
  top: SIZES[6],
  right: SIZES[4],
  bottom: SIZES[6],
  left: SIZES[4],
};
