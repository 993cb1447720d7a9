/*
 * Checks that the card's part of an address gives way to the route's placeholder, while the text
 * around it stays.
 */
import { hideGiftCardSecrets } from './addresses';

/**
 * The percent escape at the end must disappear with the rest.
 */
const card = 'NjAxOTpQSU4%3D';

// The card may be a path segment, a query parameter, or either of these encoded inside a redirect.
// The last two addresses carry no card and stay unchanged.
it.each([
  [`/add-gift-card/${card}`, '/add-gift-card/[giftCardId]'],
  [`/redeem-gift-card/${card}?from=mail`, '/redeem-gift-card/[giftCardId]?from=mail'],
  [`/account/gift-cards/${card}`, '/account/gift-cards/[giftCardId]'],
  [`https://order.ostrel.example/gift/redeem/${card}#top`, 'https://order.ostrel.example/gift/redeem/[giftCardId]#top'],
  [
    `ostrel-order://add-gift-card?x=1&giftCardId=${card}&y=2`,
    'ostrel-order://add-gift-card?x=1&giftCardId=[giftCardId]&y=2',
  ],
  [`/join-or-sign-in?redirect=%2Fgift%2Fredeem%2F${card}`, '/join-or-sign-in?redirect=%2Fgift%2Fredeem%2F[giftCardId]'],
  [
    `/join-or-sign-in?redirect=%2Fadd-gift-card%3FgiftCardId%3D${card}`,
    '/join-or-sign-in?redirect=%2Fadd-gift-card%3FgiftCardId%3D[giftCardId]',
  ],
  ['/gift/confirmation/77', '/gift/confirmation/77'],
  ['/add-gift-card', '/add-gift-card'],
])('tells of %s as %s', (address, expected) => {
  expect(hideGiftCardSecrets(address)).toBe(expected);
});
