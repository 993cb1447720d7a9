/*
 * Derives an order's payments from its placement and ledger each time it is asked, so nothing is
 * stored. A payment that was paid back counts as refunded in full.
 */
import { cardBrands } from '../people/savedCards.ts';
import { ledgerOf, totalOf } from './ledgerOf.ts';
import type { PlacedOrder } from './order.ts';

/** How an order was paid: credit first, a card for the rest. */
export function paymentsOf(order: PlacedOrder) {
  const { credit, card, ending, placedAt } = order.placement;
  // What remains for the card once the credit is taken off.
  const charged = totalOf(ledgerOf(order));
  const payment = (name: string, processor: string, amountInCents: number) => ({
    id: `${order.id}-${name}`,
    processor,
    amountInCents,
    paymentTime: placedAt.toISOString(),
    refunded: ending?.isPaidBack ?? false,
    refundedAmount: ending?.isPaidBack ? amountInCents : 0,
  });
  // Amounts of zero are left out, so an order that cost nothing gives an empty list.
  return [
    ...(credit > 0 ? [payment('credit', 'Stipend', credit)] : []),
    ...(charged > 0
      ? [{ ...payment('card', 'Card', charged), type: card && cardBrands[card.cardType], last4: card?.last4 }]
      : []),
  ];
}
