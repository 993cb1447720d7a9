import type { MenuIngredient } from '../kitchen/menuTypes.ts';
import type { LineItem, MixedDressing, Order } from './order.ts';

const isDressing = ({ ingredient }: MenuIngredient) => ingredient.kind === 'DRESSING';

/** On its way to somebody a tossed salad would wilt, so there the dressing always stands beside it. */
export function mixedDressingsOf(
  { mixedDressings }: LineItem,
  { delivery, restaurant }: Order,
): readonly MixedDressing[] {
  return delivery || restaurant.isOutpost ? [] : mixedDressings;
}

export function dressingMode(lineItem: LineItem, order: Order, portions: readonly MenuIngredient[]): string {
  if (mixedDressingsOf(lineItem, order).length > 0) return 'MIXED';
  if (portions.some(isDressing)) return 'ON_THE_SIDE';
  return lineItem.product.recipe.some(isDressing) ? 'REMOVED' : 'NOT_DRESSABLE';
}
