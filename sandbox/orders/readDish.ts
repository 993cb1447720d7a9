import type { MenuProduct } from '../kitchen/menuTypes.ts';
import { type AskedChanges, changesTo } from './changesTo.ts';
import { checkDish } from './checkDish.ts';
import { choicesOf } from './choicesOf.ts';
import type { LineItem, MixedDressing } from './order.ts';
import { refuseIf } from './refused.ts';

export interface AskedDish extends AskedChanges {
  quantity: number;
  customName?: string | null;
  mixedDressingDetails: readonly MixedDressing[];
}

/** What a guest asks of a dish, checked; the rest of a line item is its identity. */
export function readDish(product: MenuProduct, asked: AskedDish): Omit<LineItem, 'id' | 'slug'> {
  const { quantity, customName = null, mixedDressingDetails } = asked;
  refuseIf(quantity < 1, 'ValidationError', 'Please choose at least one.', 'quantity');
  refuseIf((customName?.length ?? 0) > 50, 'ValidationError', 'Please choose a shorter name.', 'customName');
  const changes = changesTo(product, asked);
  const choices = choicesOf(product);
  const mixedDressings = mixedDressingDetails.map(({ ingredientId, weight }) => ({
    ingredientId: choices.get(ingredientId)?.modification.ingredientId ?? ingredientId,
    weight,
  }));
  checkDish(product, changes, mixedDressings);
  return { product, quantity, customName, changes, mixedDressings };
}
