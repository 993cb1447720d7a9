export { ReCaptcha } from './ReCaptcha';
export { TEST_GRECAPTCHA } from './TEST_GRECAPTCHA';
export { type ReCaptchaMachine, useReCaptcha } from './useReCaptcha';
export { type ReCaptchaHandle, type ReCaptchaProps, useReCaptchaHelpers } from './useReCaptchaHelpers';
