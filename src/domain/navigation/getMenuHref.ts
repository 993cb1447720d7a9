import type { Href } from 'expo-router';

interface Menu {
  /** Of a menu for pickup or for an outpost. */
  restaurantSlug?: string | null;
  /** Of a menu for delivery. */
  addressId?: string | null;
  /** Where the menu opens. */
  category?: string;
  /** The screen that leads there. */
  referrer?: string;
}

/** Where a store's menu is; nowhere when it isn't known whose. */
export function getMenuHref({ restaurantSlug, addressId, category, referrer }: Menu): Href | undefined {
  const params = { ...(category && { category }), ...(referrer && { referrer }) };
  if (restaurantSlug) return { pathname: '/[restaurantSlug]/menu', params: { restaurantSlug, ...params } };
  if (addressId) return { pathname: '/delivery/[addressId]/menu', params: { addressId, ...params } };
  return undefined;
}
