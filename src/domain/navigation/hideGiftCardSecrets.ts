const secrets = [
  /((?:add-gift-card|redeem-gift-card|account\/gift-cards|gift\/redeem)\/)[^/?#]+/gi,
  /([?&]giftCardId=)[^&#]*/gi,
];

/**
 * Who has the link to a gift card can spend the card: for every path or address that leaves the app, as to analytics.
 * The card's part becomes the name that it has in the routes.
 */
export function hideGiftCardSecrets(address: string): string {
  return secrets.reduce((text, secret) => text.replace(secret, '$1[giftCardId]'), address);
}
