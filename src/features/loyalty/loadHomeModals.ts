/** These are in a file of their own, so that tests can replace them. */
export const loadLoyaltyOffersModal = () => import('./LoyaltyOffersModal');
export const loadLoyaltyPostPurchaseModal = () => import('./LoyaltyPostPurchaseModal');
