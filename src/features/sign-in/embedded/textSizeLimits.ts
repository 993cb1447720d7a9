/** How far the device's text size may enlarge the texts around the sign-in page, which has to stay in sight. */
export const JOIN_OR_SIGN_IN_SCREEN_TITLE_MAX_FONT_SIZE_MULTIPLIER = 1.1;
export const JOIN_OR_SIGN_IN_SCREEN_BODY_MAX_FONT_SIZE_MULTIPLIER = 1.3;
