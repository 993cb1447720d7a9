import type { CartDataFragment } from '@/order-api/documents/Cart.generated';
import type {
  AddLineItemToCartInput,
  EditLineItemInCartInput,
  RemoveFromCartInput,
} from '@/order-api/schemaTypes.generated';

import { getCartLineItemsCount } from './cartRules';

/** The guest's open order; null when there is none. */
export type Cart = CartDataFragment | null;

type Dishes = Pick<CartDataFragment, 'lineItems'> | null;

/** Tells whether the cart shows that a change has happened. Without an answer, this is the only way to know. */
export type CartCheck = (cart: Cart, before: Cart) => boolean;

/** The order API accepts a slug as an id, but answers with the id. So both are compared. */
const countDishes = (cart: Cart, productId: string) =>
  getCartLineItemsCount(cart?.lineItems.filter(({ product: { id, slug } }) => [id, slug].includes(productId)));

export function checkIfAdded({
  productId,
  quantity,
}: Pick<AddLineItemToCartInput, 'productId' | 'quantity'>): CartCheck {
  return (cart, before) => countDishes(cart, productId) >= countDishes(before, productId) + quantity;
}

/**
 * Another edit of the same dish may have come about instead, so the dish also has to be as asked. For that, only numbers
 * are compared, as the cart has other ids for ingredients.
 */
export function checkIfEdited(input: EditLineItemInCartInput) {
  const { lineItemId, quantity, additions, removals, substitutions } = input;
  const find = (cart: Dishes) => cart?.lineItems.find(({ id }) => id === lineItemId);
  return (cart: Dishes, before: Dishes) => {
    const lineItem = find(cart);
    return (
      lineItem?.quantity === quantity &&
      lineItem.addedIngredients.length === additions.length + substitutions.length &&
      lineItem.removedIngredients.length === removals.length + substitutions.length &&
      JSON.stringify(lineItem) !== JSON.stringify(find(before))
    );
  };
}

export function checkIfRemoved({ lineItemId }: RemoveFromCartInput): CartCheck {
  return (cart) => !cart?.lineItems.some(({ id }) => id === lineItemId);
}

/** For a change that can show anywhere in the cart: in its dishes, its price or its place. */
export const checkIfDifferent: CartCheck = (cart, before) => describe(cart) !== describe(before);

function describe(cart: Cart): string {
  // Times on offer expire by themselves, so they say nothing about a change.
  const { availableWantedTimes: _, ...rest } = cart ?? {};
  return JSON.stringify(rest);
}
