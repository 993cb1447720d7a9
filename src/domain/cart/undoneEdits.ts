import { getStoredText, removeStoredText, setStoredText } from '@/device/storage/storage';
import { customerNotes } from '@/domain/customer/customerNotes';
import type { EditLineItemInCartInput } from '@/order-api/schemaTypes.generated';

import { EditLineItemInCartDocument } from './CartMutations.generated';
import { type Cart, checkIfEdited } from './cartChecks';
import type { CartChange } from './cartQueue';

/** A change without an answer may still arrive within this time. */
export const LONGEST_DELAY_MS = 60_000;

interface Edit {
  id: string;
  input: EditLineItemInCartInput;
  /** The dish as it was when the app last knew what had become of the edit. */
  lineItems: NonNullable<Cart>['lineItems'];
  /** When the edit was sent; not set any more after an answer or a sign of it. */
  lostSince?: number;
}

const checkIfMayArrive = ({ lostSince = 0 }: Edit) => Math.abs(Date.now() - lostSince) < LONGEST_DELAY_MS;

/** Gives the edits from the first lost one on, in the order in which the guest made them. Older ones are safe. */
function readEdits(): Edit[] {
  try {
    const edits: Edit[] = JSON.parse(getStoredText(customerNotes.cartEdits) ?? '[]');
    const firstLost = edits.findIndex(checkIfMayArrive);
    return firstLost < 0 ? [] : edits.slice(firstLost);
  } catch {
    return [];
  }
}

function storeEdits(edits: readonly Edit[]): void {
  if (edits.some(checkIfMayArrive)) setStoredText(customerNotes.cartEdits, JSON.stringify(edits));
  else removeStoredText(customerNotes.cartEdits);
}

/**
 * Remembers the edits of dishes while one without an answer may still arrive. It would undo the newer ones, and so bring
 * back an ingredient that the guest has removed since. The list is read from the storage each time: it has the edits of
 * other windows, too, and those from before the page was loaded anew.
 */
export function rememberEdits() {
  /** The edits of this page, which can make their input anew for the newest cart. */
  const changes = new Map<string, CartChange>();
  const getChange = ({ id, input }: Edit): CartChange =>
    changes.get(id) ?? { document: EditLineItemInCartDocument, variables: () => ({ input }) };
  const pickDish = (cart: Cart, { lineItemId }: EditLineItemInCartInput) =>
    cart?.lineItems.filter(({ id }) => id === lineItemId) ?? [];

  return {
    /** Notes an edit before it is sent, as the page may close at any time. One that is repeated keeps its place. */
    begin(change: CartChange, input: EditLineItemInCartInput, cart: Cart, id = String(Math.random())): string {
      const edit = { id, input, lineItems: pickDish(cart, input), lostSince: Date.now() };
      const edits = readEdits();
      const isRepeated = edits.some((one) => one.id === id);
      if (edits.length === 0) changes.clear();
      changes.set(id, change);
      storeEdits(isRepeated ? edits.map((one) => (one.id === id ? edit : one)) : [...edits, edit]);
      return id;
    },

    /** The cart shows the edit. */
    settle(id: string, cart: Cart): void {
      const settle = ({ input }: Edit) => ({ id, input, lineItems: pickDish(cart, input) });
      storeEdits(readEdits().map((edit) => (edit.id === id ? settle(edit) : edit)));
    },

    /** The edit was refused. */
    forget(id: string): void {
      storeEdits(readEdits().filter((edit) => edit.id !== id));
    },

    /** Finds a late edit, and the newer ones that it has undone. */
    findLate(cart: Cart): { id: string; undone: { id: string; change: CartChange }[] } | undefined {
      const edits = readEdits();
      // When two look the same, the newer one counts: nothing that came after it may be undone.
      const late = edits.findLast((edit) => {
        const lastKnown = edits.findLast(({ input }) => input.lineItemId === edit.input.lineItemId);
        return checkIfMayArrive(edit) && checkIfEdited(edit.input)(cart, lastKnown ?? null);
      });
      if (!late) return undefined;
      const undone = edits
        .slice(edits.indexOf(late) + 1)
        .filter((edit) => !checkIfMayArrive(edit) && edit.input.lineItemId === late.input.lineItemId);
      return { id: late.id, undone: undone.map((edit) => ({ id: edit.id, change: getChange(edit) })) };
    },

    checkIfAnyIsLost: () => readEdits().length > 0,
  };
}
