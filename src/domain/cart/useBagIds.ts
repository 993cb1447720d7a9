import { useCartQuery } from '@/order-api/documents/Cart.generated';

/** Where the bag belongs: to an address, or else to a restaurant. An empty one belongs nowhere. */
export function useBagIds(): { bagRestaurantSlug?: string; bagAddressId?: string } {
  const [{ data }] = useCartQuery({ requestPolicy: 'cache-only' });
  const cart = data?.cart;
  if (!cart?.lineItems.length) return {};
  const bagAddressId = cart.deliveryOrderDetail?.address?.id;
  return bagAddressId ? { bagAddressId } : { bagRestaurantSlug: cart.restaurant.slug };
}
