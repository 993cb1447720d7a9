import { getEnvVars } from './getEnvVars';

/** The app's page in the Play Store, as shown in the United States. */
export function getPlayMarketAppUrl(): string {
  return getEnvVars().OT_PLAY_MARKET_APP_URL || 'https://play.google.com/store/apps/details?id=com.ostrel.order&gl=US';
}

export function getSupportEmail(): string {
  return getEnvVars().OT_SUPPORT_EMAIL || 'support@ostrel.example';
}

/** Shows anybody the dish as the guest has it. */
export function buildShareLineItemUrl(slug: string): string {
  return new URL(`/share/${encodeURIComponent(slug)}`, getEnvVars().APP_URL || 'https://order.ostrel.example').href;
}

/** For gift cards without an account. */
export function getGuestGiftCardsUrl(): string {
  return `https://${getEnvVars().GUEST_ACCOUNT_HOST || 'guest.ostrel.example'}/gift-card-balance?page=cardInfo`;
}
