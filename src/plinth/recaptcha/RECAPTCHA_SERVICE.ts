export const RECAPTCHA_SERVICE = 'https://www.google.com';
