/*
 * Gives each reward palette the colours of its card, at rest, hovered and selected, and of its two
 * texts.
 */
import { COLORS } from '../../theme/colors';

const quinoa = {
  card: {
    backgroundColor: COLORS.QUINOA,
    backgroundColorHover: COLORS.QUINOA_HOVER,
    selectedBackgroundColor: COLORS.CUCUMBER,
    selectedBackgroundColorHover: COLORS.CUCUMBER_HOVER,
    selectedBorderColor: COLORS.SPINACH,
  },
  name: { color: COLORS.DARK_KALE },
  details: { color: COLORS.CHARCOAL },
} as const;

/**
 * Cucumber keeps quinoa's colours for the selected state. Its two own colours must follow the
 * spread, or quinoa's would replace them.
 */
export const rewardPalettes = {
  quinoa,
  kale: {
    card: {
      backgroundColor: COLORS.KALE,
      backgroundColorHover: COLORS.KALE_HOVER,
      selectedBackgroundColor: COLORS.KALE,
      selectedBackgroundColorHover: COLORS.KALE_HOVER,
      selectedBorderColor: COLORS.LIME,
    },
    name: { color: COLORS.LIME },
    details: { color: COLORS.LIME },
  },
  cucumber: {
    card: { ...quinoa.card, backgroundColor: COLORS.CUCUMBER, backgroundColorHover: COLORS.CUCUMBER_HOVER },
    name: { color: COLORS.KALE },
    details: { color: COLORS.KALE },
  },
} as const;

/**
 * Follows the keys above, so a new palette also needs its entry in every Record keyed by this
 * type.
 */
export type RewardPalette = keyof typeof rewardPalettes;
