import type { CartDataFragment } from '@/order-api/documents/Cart.generated';
import type {
  AddLineItemToCartInput,
  EditLineItemInCartInput,
  RemoveFromCartInput,
} from '@/order-api/schemaTypes.generated';

import { getCartLineItemsCount } from './cartRules';

/** The guest's open order; null when there is none. */
export type Bag = CartDataFragment | null;

/** Whether the bag is as a change would leave it: the only way to tell when the change itself got no answer. */
export type BagCheck = (bag: Bag, before: Bag) => boolean;

/** The order API takes a slug for an id, but answers with the id. */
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

/** For a change that leaves a mark anywhere in the bag: its dishes, what it costs, or where it belongs. */
export const checkIfDifferent: BagCheck = (bag, before) => describe(bag) !== describe(before);

function describe(bag: Bag): string {
  // Times on offer run out by themselves.
  const { availableWantedTimes: _, ...rest } = bag ?? {};
  return JSON.stringify(rest);
}
