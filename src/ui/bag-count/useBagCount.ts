import { useCartQuery } from '@/order-api/documents/Cart.generated';

/** How many dishes and drinks are in the bag: two of the same count as two. */
export function useBagCount(): { bagCount: number } {
  const [{ data }] = useCartQuery({ requestPolicy: 'cache-first' });
  const lineItems = data?.cart?.lineItems ?? [];
  return { bagCount: lineItems.reduce((count, { quantity }) => count + quantity, 0) };
}
