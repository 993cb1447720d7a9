import type { Href } from 'expo-router';

interface Dish {
  productSlug?: string | null;
  restaurantSlug?: string | null;
  /** The address of a delivery. The restaurant follows from it. */
  addressId?: string | null;
  /** A line item of a past order. The dish starts with its choices. */
  reorderLineItemId?: string;
  /** The customer's name for that dish. */
  name?: string | null;
}

/** The address of the screen on which a store's dish is composed. */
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
  /** For the menu of a pickup or an outpost. */
  restaurantSlug?: string | null;
  /** For the menu of a delivery. */
  addressId?: string | null;
  /** The category at which the menu opens. */
  category?: string;
  /** The screen that leads there. */
  referrer?: string;
}

/** The address of a store's menu; undefined when the store is unknown. */
export function getMenuHref({ restaurantSlug, addressId, category, referrer }: Menu): Href | undefined {
  const params = { ...(category && { category }), ...(referrer && { referrer }) };
  if (restaurantSlug) return { pathname: '/[restaurantSlug]/menu', params: { restaurantSlug, ...params } };
  if (addressId) return { pathname: '/delivery/[addressId]/menu', params: { addressId, ...params } };
  return undefined;
}

/**
 * Whether a path leads to a screen of the app. Such paths also come from outside links: with two slashes, or what a
 * browser reads as such, they would lead to another site. The router leaves out names in brackets, so two slashes may
 * also stand behind these.
 */
export function checkIfInternalUrl(url: string): boolean {
  return /^\/(?!\s)/.test(url) && !/^[^?#]*[/\\]\s*[/\\]/.test(url);
}
