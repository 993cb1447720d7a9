import { getWebsiteUrl } from '@/device/links/getWebsiteUrl';

/** Gives the link that opens the card. Anyone with the link can redeem it. */
export function getRedemptionUrl(redemptionToken: string): string {
  return getWebsiteUrl(`/gift/redeem/${encodeURIComponent(redemptionToken)}`).href;
}

export interface GiftCardCodes {
  giftCardCode: string;
  giftCardRegistrationCode: string;
}

/** Reads the two codes that a link contains; undefined when the link is incomplete or mistyped. */
export function decodeGiftCardRedemptionHash(redemptionHash: string): GiftCardCodes | undefined {
  try {
    const text = atob(redemptionHash.replaceAll('-', '+').replaceAll('_', '/'));
    const [, giftCardCode = '', giftCardRegistrationCode = ''] = /^([\w-]+):([\w-]+)$/.exec(text) ?? [];
    return giftCardCode ? { giftCardCode, giftCardRegistrationCode } : undefined;
  } catch {
    return undefined;
  }
}
