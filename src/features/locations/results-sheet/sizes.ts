/*
 * Works out the sizes of the results sheet once, as the module loads. The phone's picture and
 * illustration grow with the text size, the phone's card height is built on the picture, and the
 * collapsed heights add title, toggle and disclosure to that card, so a change to the picture
 * carries through to them. The sizes for wider screens do not follow the text size.
 */
import { PixelRatio } from 'react-native';

import { theme } from '@/plinth/theme';

const { spacing, colors } = theme;

/** With the system's text size as it is when the app starts. */
const scale = (size: number) => Math.round(size * PixelRatio.getFontScale());

/**
 * At a font scale of 1.3 this is 114.4, rounded to 114.
 */
export const LOCATION_RESULTS_CARD_IMG_SIZE_XS = scale(88);
export const LOCATION_RESULTS_CARD_IMG_SIZE_SM = 200;
export const LOCATION_RESULTS_CARD_ILLUSTRATION_SIZE_XS = scale(60);
export const LOCATION_RESULTS_CARD_ILLUSTRATION_SIZE_SM = 160;

export const LOCATION_CARD_IMG_CLOUDINARY_CONFIG_XS = {
  width: LOCATION_RESULTS_CARD_IMG_SIZE_XS,
  height: LOCATION_RESULTS_CARD_IMG_SIZE_XS,
  crop: 'fill',
} as const;
export const LOCATION_CARD_IMG_CLOUDINARY_CONFIG_SM = {
  height: LOCATION_RESULTS_CARD_IMG_SIZE_SM,
  crop: 'fill',
} as const;

export const LOCATION_CARD_IMG_BG_COLOR = colors.OPACITY.QUINOA.DARKER;
export const LOCATION_RESULTS_THEME_BG_COLOR = colors.APP_BACKGROUND;
export const LOCATION_RESULTS_BORDER_RADIUS = 12;

export const LOCATION_RESULTS_OTHER_LOCATIONS_TITLE_HEIGHT = 36;
export const LOCATION_RESULTS_TOGGLE_BTN_HEIGHT = 40;

/** Above and below what is on a card. */
export const LOCATION_RESULTS_CARD_HEIGHT_PADDING_VERTICAL_XS = spacing[4];
export const LOCATION_RESULTS_CARD_HEIGHT_PADDING_VERTICAL_SM = 12;

export const LOCATION_RESULTS_CARD_DISCLAIMER_HEIGHT = 44;

export const LOCATION_RESULTS_CARD_HEIGHT_XS =
  LOCATION_RESULTS_CARD_IMG_SIZE_XS + 2 * LOCATION_RESULTS_CARD_HEIGHT_PADDING_VERTICAL_XS + spacing[1];

/**
 * At a font scale of 1 the card is 124 high, so several results take 124 + 40 = 164, and with the
 * disclosure 164 + 44 - 6 = 202.
 */
const card = LOCATION_RESULTS_CARD_HEIGHT_XS;
const title = LOCATION_RESULTS_OTHER_LOCATIONS_TITLE_HEIGHT;
const toggle = LOCATION_RESULTS_TOGGLE_BTN_HEIGHT;
const disclosure = LOCATION_RESULTS_CARD_DISCLAIMER_HEIGHT;

/** Of the sheet on a phone while it is collapsed, by what it shows then. */
export const LOCATION_RESULTS_COLLAPSED_HEIGHT = {
  DEFAULT: { 'single-result': card, 'single-result-other': card + title, 'multiple-results': card + toggle },
  WITH_DISCLOSURE: {
    'single-result': card + disclosure,
    'single-result-other': card + title + disclosure,
    'multiple-results': card + toggle + disclosure - 6,
  },
} as const;
