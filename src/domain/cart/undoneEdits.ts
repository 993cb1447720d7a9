import type { EditLineItemInCartInput } from '@/order-api/schemaTypes.generated';

import { type Cart, checkIfEdited } from './cartChecks';
import type { CartChange } from './cartQueue';

interface Edit {
  change: CartChange;
  input: EditLineItemInCartInput;
}

/**
 * Watches over the edits of dishes while an older one without an answer may still arrive. It would put the old dish
 * back, and with it an ingredient that the guest has removed since. Then `repeat` gets the newer edits again.
 */
export function watchOverEdits(repeat: (change: CartChange) => void) {
  let lostEdits: readonly EditLineItemInCartInput[] = [];
  let newerEdits: readonly Edit[] = [];
  /** The cart as this window's last change left it. */
  let leftCart: Cart = null;

  /** The newest edit, if it came after the late one, has to be repeated after the others. */
  function checkCart(cart: Cart, newest: readonly Edit[] = []): void {
    const late = lostEdits.find((input) => checkIfAsAsked(input, cart) && checkIfEdited(input)(cart, leftCart));
    if (!late) return;
    const undone = newerEdits.filter(({ input }) => input.lineItemId === late.lineItemId);
    lostEdits = lostEdits.filter((input) => input !== late);
    newerEdits = newerEdits.filter((edit) => !undone.includes(edit));
    if (undone.length > 0) for (const { change } of [...undone, ...newest]) repeat(change);
  }

  return {
    checkCart,
    addLost(input: EditLineItemInCartInput): void {
      lostEdits = [...lostEdits, input];
    },
    /** Is told of each change that has come about, with the cart before and after it. */
    addDone(change: CartChange, input: EditLineItemInCartInput | undefined, before: Cart, cart: Cart): void {
      const newest = input ? [{ change, input }] : [];
      checkCart(before, newest);
      if (lostEdits.length > 0) newerEdits = [...newerEdits, ...newest];
      leftCart = cart;
    },
    /** No lost edit can arrive any more. */
    forget(): void {
      lostEdits = [];
      newerEdits = [];
    },
  };
}

/** Whether the dish is as the edit asked. Only numbers are compared, as the cart has other ids for ingredients. */
function checkIfAsAsked(input: EditLineItemInCartInput, cart: Cart): boolean {
  const { lineItemId, quantity, additions, removals, substitutions } = input;
  const lineItem = cart?.lineItems.find(({ id }) => id === lineItemId);
  return (
    lineItem?.quantity === quantity &&
    lineItem.addedIngredients.length === additions.length + substitutions.length &&
    lineItem.removedIngredients.length === removals.length + substitutions.length
  );
}
