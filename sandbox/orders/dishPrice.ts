import type { MenuProduct } from '../kitchen/menuTypes.ts';
import type { Changes } from './order.ts';

const sum = (amounts: readonly number[]) => amounts.reduce((total, amount) => total + amount, 0);

/** The price of one dish in cents. In a swap, an ingredient has a different price than as an addition. */
export function dishPrice(
  product: MenuProduct,
  { additions, removals, substitutions }: Changes,
  isDelivered: boolean,
): number {
  return sum([
    isDelivered ? product.deliveryPrice : product.price,
    ...additions.map(({ cost }) => cost),
    ...removals.map(({ removalCost }) => removalCost),
    ...substitutions.map(({ added, removed }) => removed.removalCost + added.substitutionCost),
  ]);
}
