import { discountOf, type RewardedCart } from '../rewards/rewards.ts';
import { dishPrice } from './dishPrice.ts';
import type { LedgerItem, Order } from './order.ts';

export interface Ledger {
  subtotal: number;
  tax: number;
  tip: number;
  fees: readonly LedgerItem[];
  feesTotal: number;
  discounts: readonly LedgerItem[];
  discountsTotal: number;
  credits: readonly LedgerItem[];
  creditsTotal: number;
}

const sum = (items: readonly LedgerItem[]) => items.reduce((total, { amount }) => total + amount, 0);

/** The rate is a whole number of 100,000ths, which keeps the product exact: half a cent is always rounded up. */
function taxOn(amount: number, rate: number): number {
  return Math.round((amount * Math.round(rate * 100_000)) / 100_000);
}

/** The parts of an order that decide about a reward. */
export function rewardedCart({ restaurant, delivery, lineItems }: Order): RewardedCart {
  const isDelivered = delivery !== null;
  const dishes = lineItems.map(({ product, changes, quantity }) => ({
    category: product.record.category,
    price: dishPrice(product, changes, isDelivered),
    quantity,
  }));
  const subtotal = dishes.reduce((total, { price, quantity }) => total + price * quantity, 0);
  return { restaurant, isDelivered, subtotal, dishes };
}

/** An order's costs in cents. The guest chooses tip and credit when placing the order. */
export function ledgerOf(order: Order, { tip, credit } = order.placement ?? { tip: 0, credit: 0 }): Ledger {
  const { restaurant, delivery, reward } = order;
  const cart = rewardedCart(order);
  const { subtotal } = cart;
  const discounts = reward
    ? [
        {
          id: reward.id,
          name: reward.rule.name,
          description: reward.rule.terms,
          amount: discountOf(reward.rule, cart),
        },
      ]
    : [];
  const discountsTotal = sum(discounts);
  const fees = delivery ? [{ id: 'delivery', name: 'Delivery fee', amount: restaurant.delivery?.fee ?? 0 }] : [];
  return {
    subtotal,
    tax: taxOn(subtotal - discountsTotal, restaurant.taxRate),
    tip,
    fees,
    feesTotal: sum(fees),
    discounts,
    discountsTotal,
    credits: credit > 0 ? [{ id: 'credit', name: 'Credit', amount: credit }] : [],
    creditsTotal: credit,
  };
}

/** Customers get ten points for each dollar that the dishes cost. */
export function pointsFor(order: Order): number {
  const { subtotal, discountsTotal } = ledgerOf(order);
  return Math.floor((subtotal - discountsTotal) / 10);
}

export function totalOf({ subtotal, tax, tip, feesTotal, creditsTotal, discountsTotal }: Ledger): number {
  return subtotal + tax + tip + feesTotal - creditsTotal - discountsTotal;
}
