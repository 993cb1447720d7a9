/** Tells the identity provider's pages which version of the app shows them. */
export const ORDER_APP_VERSION_SEARCH_PARAM = 'orderAppVersion';
