import type { MenuProduct } from '../kitchen/menuTypes.ts';
import type { Changes } from './order.ts';

const sum = (amounts: readonly number[]) => amounts.reduce((total, amount) => total + amount, 0);

/** Cents for one dish. What a swap adds is dearer or cheaper than as an addition, so its own cost counts. */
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
