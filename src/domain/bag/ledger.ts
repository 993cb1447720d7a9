import type { CartLedgerFragment } from '@/order-api/documents/Cart.generated';

type Amounts = Pick<CartLedgerFragment, 'subtotal' | 'tax' | 'feesTotal' | 'discountsTotal'>;

/** All in cents. */
export interface LedgerTotals {
  /** The amount that the guest has to pay. */
  total: number;
  subtotal: number;
  discountTotal: number;
  /** The customer's credit that is taken off. */
  credit: number;
  /** The credit that would be taken off if the customer used it. */
  creditToBeApplied: number;
}

/** Adds up what an order costs. Rows, buttons and payments all use this function, so they show the same sum. */
export function sumLedgerTotal(
  ledger: Partial<Amounts> | null | undefined,
  tip: number,
  availableCredit: number,
  shouldUseCredit: boolean,
): LedgerTotals {
  if (!ledger) return { total: 0, subtotal: 0, discountTotal: 0, credit: 0, creditToBeApplied: 0 };
  const { subtotal = 0, tax = 0, feesTotal = 0, discountsTotal = 0 } = ledger;
  const cost = Math.max(0, subtotal + tax + tip + feesTotal - discountsTotal);
  const creditToBeApplied = Math.max(0, Math.min(cost, availableCredit));
  const credit = shouldUseCredit ? creditToBeApplied : 0;
  return { total: cost - credit, subtotal, discountTotal: discountsTotal, credit, creditToBeApplied };
}
