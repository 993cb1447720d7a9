import { getEnvVars } from './getEnvVars';

/** The app's page in the Play Store, as shown in the United States. */
export function getPlayMarketAppUrl(): string {
  return getEnvVars().OT_PLAY_MARKET_APP_URL || 'https://play.google.com/store/apps/details?id=com.ostrel.order&gl=US';
}

export function getAppStoreAppUrl(): string {
  return getEnvVars().OT_APP_STORE_APP_URL || 'https://apps.apple.com/us/search?term=ostrel';
}

export function getSupportEmail(): string {
  return getEnvVars().OT_SUPPORT_EMAIL || 'support@ostrel.example';
}

/** The address for questions about personal data. */
export function getPrivacyEmail(): string {
  return getEnvVars().OT_PRIVACY_EMAIL || getSupportEmail();
}

/** The host of the company's own website. The app runs on another one. */
export function getCompanyHost(): string {
  return getEnvVars().OT_COMPANY_HOST || 'ostrel.example';
}

/** The page where guests without an account buy gift cards. */
export function getGuestGiftCardsUrl(): string {
  return `https://${getEnvVars().GUEST_ACCOUNT_HOST || 'guest.ostrel.example'}/gift-card-balance?page=cardInfo`;
}
