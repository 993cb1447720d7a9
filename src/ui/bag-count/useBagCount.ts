import { getCartLineItemsCount } from '@/domain/cart/cartRules';
import { useCartQuery } from '@/order-api/documents/Cart.generated';

/** What the bars and buttons that lead to the bag show. It follows the bag alone, not what is being done to it. */
export function useBagCount(): { bagCount: number } {
  const [{ data }] = useCartQuery({ requestPolicy: 'cache-first' });
  return { bagCount: getCartLineItemsCount(data?.cart?.lineItems) };
}
