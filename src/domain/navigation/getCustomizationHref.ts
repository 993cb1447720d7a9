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
