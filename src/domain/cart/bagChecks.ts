import type { CartDataFragment } from '@/order-api/documents/Cart.generated';
import type {
  AddLineItemToCartInput,
  EditLineItemInCartInput,
  RemoveFromCartInput,
} from '@/order-api/schemaTypes.generated';

import { getCartLineItemsCount } from './cartRules';

/** The guest's open order; null when there is none. */
export type Bag = CartDataFragment | null;

/** Tells whether the bag shows that a change has happened. Without an answer, this is the only way to know. */
export type BagCheck = (bag: Bag, before: Bag) => boolean;

/** The order API accepts a slug as an id, but answers with the id. So both are compared. */
const countDishes = (bag: Bag, productId: string) =>
  getCartLineItemsCount(bag?.lineItems.filter(({ product: { id, slug } }) => [id, slug].includes(productId)));

export function checkIfAdded({
  productId,
  quantity,
}: Pick<AddLineItemToCartInput, 'productId' | 'quantity'>): BagCheck {
  return (bag, before) => countDishes(bag, productId) >= countDishes(before, productId) + quantity;
}

export function checkIfEdited({ lineItemId }: Pick<EditLineItemInCartInput, 'lineItemId'>): BagCheck {
  const find = (bag: Bag) => bag?.lineItems.find(({ id }) => id === lineItemId);
  return (bag, before) => {
    const lineItem = find(bag);
    return lineItem !== undefined && JSON.stringify(lineItem) !== JSON.stringify(find(before));
  };
}

export function checkIfRemoved({ lineItemId }: RemoveFromCartInput): BagCheck {
  return (bag) => !bag?.lineItems.some(({ id }) => id === lineItemId);
}

/** For a change that can show anywhere in the bag: in its dishes, its price or its place. */
export const checkIfDifferent: BagCheck = (bag, before) => describe(bag) !== describe(before);

function describe(bag: Bag): string {
  // Times on offer expire by themselves, so they say nothing about a change.
  const { availableWantedTimes: _, ...rest } = bag ?? {};
  return JSON.stringify(rest);
}
