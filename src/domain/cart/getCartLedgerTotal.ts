/*
 * Adds up a ledger's charges, then takes off its credits and discounts.
 */
import type { CartLedgerFragment } from '@/order-api/documents/Cart.generated';

type Amounts = Pick<CartLedgerFragment, 'subtotal' | 'tax' | 'tip' | 'feesTotal' | 'creditsTotal' | 'discountsTotal'>;

/** What the order costs, in cents. */
export function getCartLedgerTotal(ledger?: Partial<Amounts> | null): number {
  // Fields left out count as 0, so a missing ledger totals 0.
  const { subtotal = 0, tax = 0, tip = 0, feesTotal = 0, creditsTotal = 0, discountsTotal = 0 } = ledger ?? {};
  return subtotal + tax + tip + feesTotal - creditsTotal - discountsTotal;
}
