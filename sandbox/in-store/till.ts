import { addSeconds } from 'date-fns';

import type { Clock } from '../clock.ts';
import { BadRequest } from '../http/readJson.ts';
import type { Ids } from '../ids.ts';
import { findProduct } from '../kitchen/menuProduct.ts';
import type { Messaging } from '../messaging/messaging.ts';
import { refusal } from '../order-api/refusal.ts';
import { ledgerOf, totalOf } from '../orders/ledgerOf.ts';
import { readDish } from '../orders/readDish.ts';
import type { Payments } from '../payments/payments.ts';
import { availableCredit, spendCredit } from '../people/availableCredit.ts';
import { newCsrfToken } from '../people/csrfToken.ts';
import type { Customer } from '../people/customer.ts';
import type { Restaurant } from '../restaurants/restaurant.ts';
import type { Receipts } from './receipts.ts';

/** The app asks for a new token every 2 minutes, and a slow answer must not leave it without one. */
const secondsATokenLasts = 150;

export interface Payment {
  paymentMethodId: string;
  useCredit: boolean;
}

interface Token {
  customer: Customer;
  /** Null when the code only identifies the customer. */
  payment: Payment | null;
  expiresAt: Date;
}

/** A code that the register scans, and the dishes on the counter. */
export interface Scan {
  token: string;
  /** The ids or slugs of the dishes, one entry a portion. All are from one restaurant. */
  dishes?: readonly string[];
}

interface Surroundings {
  clock: Clock;
  ids: Ids;
  restaurants: readonly Restaurant[];
  payments: Payments;
  receipts: Receipts;
  messaging: Messaging;
}

/** The registers of all restaurants, and the tokens that they take. */
export class Till {
  readonly #world: Surroundings;
  readonly #tokens = new Map<string, Token>();

  constructor(world: Surroundings) {
    this.#world = world;
  }

  /** The codes that are valid now, for the control address. */
  get codes() {
    const now = this.#world.clock.now();
    return [...this.#tokens]
      .filter(([, { expiresAt }]) => expiresAt > now)
      .map(([token, { customer, payment }]) => ({ token, customer: customer.key, ...payment }));
  }

  /** Issues a token for the register. */
  issueToken(customer: Customer, payment: Payment | null) {
    if (payment && !customer.cards.some(({ id }) => id === payment.paymentMethodId)) {
      const unknown = refusal('CustomerTokenError', 'There is no such card.');
      return { ...unknown, code: 'PAYMENT_METHOD_NOT_FOUND' };
    }
    const token = newCsrfToken();
    const expiresAt = addSeconds(this.#world.clock.now(), secondsATokenLasts);
    this.#tokens.set(token, { customer, payment, expiresAt });
    return { __typename: 'LoyaltyAccessToken', token, expiresAt: expiresAt.toISOString() };
  }

  /** Charges the payment behind the code, issues the receipt, and sends a message to the customer's phone. */
  scan({ token, dishes = ['north-pier-101'] }: Scan): void {
    const { clock, ids, messaging, payments, receipts } = this.#world;
    const now = clock.now();
    const known = this.#tokens.get(token);
    if (!known || known.expiresAt <= now)
      throw new BadRequest(400, 'The till doesn’t know this code, or not any more.');
    const { customer, payment } = known;
    const { restaurant, lineItems } = this.#ring(dishes);
    const orderId = ids.next();
    const order = { id: orderId, restaurant, lineItems, delivery: null, reward: null, placement: null };
    const total = totalOf(ledgerOf(order));
    const credit = payment?.useCredit ? Math.min(availableCredit(customer.credits, now), total) : 0;
    const method = payment && payments.findMethod(payment.paymentMethodId, customer);
    if (payment && total > credit) {
      const error = method
        ? payments.charge({ orderId, customer, amount: total - credit }, method)
        : { message: 'The card is gone.' };
      if (error) throw new BadRequest(400, error.message);
    }
    spendCredit(customer.credits, credit, now);
    receipts.issueReceipt({ orderId, restaurant, lineItems, customer, card: method?.card, credit });
    const extras = { order_status: 'IN_STORE_COMPLETED' };
    messaging.send({ title: 'Thanks for stopping by!', body: 'Your points are in your account.', extras }, customer.id);
  }

  #ring(dishes: readonly string[]) {
    const found = dishes.map((dish) => {
      const sold = findProduct(this.#world.restaurants, dish);
      if (!sold) throw new BadRequest(400, `There is no dish "${dish}".`);
      return sold;
    });
    const restaurant = found[0]?.restaurant;
    if (!restaurant || found.some((sold) => sold.restaurant !== restaurant)) {
      throw new BadRequest(400, 'A till sells the dishes of one restaurant.');
    }
    const unchanged = { quantity: 1, additions: [], removals: [], substitutions: [], mixedDressingDetails: [] };
    const lineItems = found.map(({ product }) => {
      const id = this.#world.ids.next();
      return { ...readDish(product, unchanged), id, slug: `${product.record.slug}-${id}` };
    });
    return { restaurant, lineItems };
  }
}
