import type { Href } from 'expo-router';

interface Dish {
  productSlug?: string | null;
  restaurantSlug?: string | null;
  /** For a delivery. The restaurant follows from it. */
  addressId?: string | null;
  /** A line item of a past order whose choices the dish begins with. */
  reorderLineItemId?: string;
  /** What the customer called that dish. */
  name?: string | null;
}

/** Where a dish of a store is put together. */
export function getCustomizationHref({ addressId, restaurantSlug, productSlug, reorderLineItemId, name }: Dish): Href {
  const params = {
    productSlug: productSlug ?? '',
    ...(reorderLineItemId && { reorderLineItemId }),
    ...(name && { name }),
  };
  return typeof addressId === 'string'
    ? { pathname: '/delivery/[addressId]/[productSlug]', params: { addressId, ...params } }
    : { pathname: '/[restaurantSlug]/[productSlug]', params: { restaurantSlug: restaurantSlug ?? '', ...params } };
}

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

/**
 * Whether a path leads to a screen of the app. Links from outside name such paths too: two slashes, or what a browser
 * takes for them, would lead to another site.
 */
export function checkIfInternalUrl(url: string): boolean {
  return /^\/(?![/\\\s])/.test(url);
}
