import { getWebsiteUrl } from '@/device/links/getWebsiteUrl';

/** Opens the card to whoever has it. */
export function getRedemptionUrl(redemptionToken: string): string {
  return getWebsiteUrl(`/gift/redeem/${encodeURIComponent(redemptionToken)}`).href;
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
