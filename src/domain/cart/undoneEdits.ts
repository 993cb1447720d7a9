import type { EditLineItemInCartInput } from '@/order-api/schemaTypes.generated';

import { type Cart, checkIfEdited } from './cartChecks';
import type { CartChange } from './cartQueue';

interface Edit {
  change: CartChange;
  input: EditLineItemInCartInput;
  /** The cart as it was after the edit. */
  cart: Cart;
  /** Whether there is neither an answer nor a sign of the edit. */
  isLost: boolean;
}

/**
 * Remembers the edits of dishes while one without an answer may still arrive. It would undo the newer ones, and so bring
 * back an ingredient that the guest has removed since.
 */
export function rememberEdits() {
  /** In the order in which the guest made them. */
  let edits: readonly Edit[] = [];

  return {
    /** Adds an edit. One that was repeated keeps its place. */
    add(edit: Edit): void {
      const checkIfSame = ({ change }: Edit) => change === edit.change;
      if (edits.some(checkIfSame)) edits = edits.map((one) => (checkIfSame(one) ? edit : one));
      else if (edit.isLost || edits.length > 0) edits = [...edits, edit];
    },

    /** Gives the edits that a late one has undone, so that they can be repeated. */
    findUndone(cart: Cart): CartChange[] {
      // When two look the same, the newer one counts: nothing that came after it may be undone.
      const late = edits.findLast(({ input, isLost }) => {
        const lastKnown = edits.findLast((edit) => edit.input.lineItemId === input.lineItemId);
        return isLost && checkIfEdited(input)(cart, lastKnown?.cart ?? null);
      });
      if (!late) return [];
      const newer = edits.slice(edits.indexOf(late) + 1);
      edits = edits.map((edit) => (edit === late ? { ...edit, cart, isLost: false } : edit));
      return newer
        .filter(({ input, isLost }) => !isLost && input.lineItemId === late.input.lineItemId)
        .map(({ change }) => change);
    },

    checkIfAnyIsLost: () => edits.some(({ isLost }) => isLost),

    /** Another window has changed the cart. From now on, repeating an edit could undo that. */
    forgetDone(): void {
      edits = edits.filter(({ isLost }) => isLost);
    },

    /** No lost edit can arrive any more. */
    forgetAll(): void {
      edits = [];
    },
  };
}
