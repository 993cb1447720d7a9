/** Where a menu scrolls for the dishes that the customer had before. No category goes by this name. */
export const ORDER_AGAIN_TARGET_ID = 'order-again';
