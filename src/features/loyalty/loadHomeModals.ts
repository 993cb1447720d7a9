/** Apart, so that tests can put the modules in place of the loading. */
export const loadLoyaltyOffersModal = () => import('./LoyaltyOffersModal');
export const loadLoyaltyPostPurchaseModal = () => import('./LoyaltyPostPurchaseModal');
