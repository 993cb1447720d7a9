/** An address may carry another one in its query, encoded: that to go on to after the sign-in. */
const secrets = [
  /((?:add-gift-card|redeem-gift-card|gift-cards|gift(?:\/|%2F)redeem)(?:\/|%2F))[^/?#]+/gi,
  /((?:[?&]|%3F|%26)giftCardId(?:=|%3D))[^&#]*/gi,
];

/**
 * Who has the link to a gift card can spend the card: for every path or address that leaves the app, as to analytics.
 * The card's part becomes the name that it has in the routes.
 */
export function hideGiftCardSecrets(address: string): string {
  return secrets.reduce((text, secret) => text.replace(secret, '$1[giftCardId]'), address);
}
