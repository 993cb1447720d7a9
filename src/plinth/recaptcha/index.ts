export { ReCaptcha } from './ReCaptcha';
export { TEST_GRECAPTCHA } from './recaptchaSettings';
export {
  type ReCaptchaHandle,
  type ReCaptchaMachine,
  type ReCaptchaProps,
  useReCaptcha,
  useReCaptchaHelpers,
} from './useReCaptchaHelpers';
