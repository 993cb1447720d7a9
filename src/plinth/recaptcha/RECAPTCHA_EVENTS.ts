/** What the page tells the app. */
export const RECAPTCHA_EVENTS = {
  LOAD: 'LOAD',
  CHALLENGE: 'CHALLENGE',
  VERIFIED: 'VERIFIED',
  ERROR: 'ERROR',
} as const;

export type ReCaptchaEvent = (typeof RECAPTCHA_EVENTS)[keyof typeof RECAPTCHA_EVENTS];
