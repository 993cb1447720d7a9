/** A tab and, where it isn't the tab's first, the screen inside: both by their route names. */
export type RedirectTarget = { tab: string; screen?: string };

/** Addresses that the website once had, and that are still in mails, search engines and bookmarks. */
export const permanentRedirects: Readonly<Record<string, RedirectTarget>> = {
  '/location': { tab: '(menu)', screen: 'locations/index' },
  '/menu': { tab: 'account', screen: 'menu/index' },
  '/profile': { tab: 'account', screen: 'info/index' },
  '/account/profile': { tab: 'account', screen: 'info/index' },
  '/challenges': { tab: 'rewards' },
  '/ot-rewards': { tab: 'rewards' },
  '/payment': { tab: 'account', screen: 'payment-and-gift-cards/index' },
  '/addresses': { tab: 'account', screen: 'addresses/index' },
  '/orders': { tab: 'account', screen: 'orders/index' },
  '/favorites': { tab: 'account', screen: 'favorites/index' },
  '/account-dietary-restrictions': { tab: 'account', screen: 'dietary-restrictions/index' },
};
