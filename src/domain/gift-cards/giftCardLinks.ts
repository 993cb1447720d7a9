import { getEnvVars } from '@/common/settings/getEnvVars';
import { getCurrentUrl } from '@/device/links/getCurrentUrl';

/** Opens the card to whoever has it. */
export function getRedemptionUrl(redemptionToken: string): string {
  const page = getCurrentUrl();
  const website = getEnvVars().APP_URL || (page.startsWith('http') ? page : 'https://order.ostrel.example');
  return new URL(`/gift/redeem/${encodeURIComponent(redemptionToken)}`, website).href;
}

export interface GiftCardCodes {
  giftCardCode: string;
  giftCardRegistrationCode: string;
}

/** The two codes that a link carries in one; nothing when it was cut off or mistyped. */
export function decodeGiftCardRedemptionHash(redemptionHash: string): GiftCardCodes | undefined {
  try {
    const text = atob(redemptionHash.replaceAll('-', '+').replaceAll('_', '/'));
    const [, giftCardCode = '', giftCardRegistrationCode = ''] = /^([\w-]+):([\w-]+)$/.exec(text) ?? [];
    return giftCardCode ? { giftCardCode, giftCardRegistrationCode } : undefined;
  } catch {
    return undefined;
  }
}
