import { addSeconds, differenceInSeconds } from 'date-fns';

import type { Clock } from '../clock.ts';
import type { Ids } from '../ids.ts';
import type { Customer } from '../people/customer.ts';

const secondsUntilApproved = 2;
const secondsUntilFulfilled = 4;

export interface PaymentState {
  status: 'Approved' | 'Created' | 'Failed' | 'Fulfilled' | 'Released';
  /** For the customer. */
  error: string | null;
  since: Date;
}

export interface PaymentIntent {
  id: string;
  orderId: string;
  customer: Customer;
  createdAt: Date;
  /** Null while the payment is under way. */
  end: PaymentState | null;
  /** Places the order that is paid for. */
  placeOrder(): void;
}

/** Payments that the payment provider carries out by itself. They move on with the clock, whenever somebody looks. */
export class Payments {
  readonly #clock: Clock;
  readonly #ids: Ids;
  /** The latest one of each order, by the order's id. */
  readonly #intents = new Map<string, PaymentIntent>();

  constructor(clock: Clock, ids: Ids) {
    this.#clock = clock;
    this.#ids = ids;
  }

  create(intent: Pick<PaymentIntent, 'orderId' | 'customer' | 'placeOrder'>): PaymentIntent {
    const created = { ...intent, id: `intent-${this.#ids.next()}`, createdAt: this.#clock.now(), end: null };
    this.#intents.set(intent.orderId, created);
    return created;
  }

  ofOrder(orderId: string): PaymentIntent | undefined {
    this.settle();
    return this.#intents.get(orderId);
  }

  /** The order's payment while its outcome is open. */
  underWay(orderId: string): PaymentIntent | undefined {
    const intent = this.ofOrder(orderId);
    return intent?.end ? undefined : intent;
  }

  stateOf({ createdAt, end }: PaymentIntent): PaymentState {
    if (end) return end;
    const isApproved = differenceInSeconds(this.#clock.now(), createdAt) >= secondsUntilApproved;
    return isApproved
      ? { status: 'Approved', error: null, since: addSeconds(createdAt, secondsUntilApproved) }
      : { status: 'Created', error: null, since: createdAt };
  }

  /** Places the orders whose payments have come through since somebody last looked. */
  settle(): void {
    for (const intent of this.#intents.values()) {
      const since = addSeconds(intent.createdAt, secondsUntilFulfilled);
      if (intent.end || since > this.#clock.now()) continue;
      intent.end = { status: 'Fulfilled', error: null, since };
      intent.placeOrder();
    }
  }

  end(intent: PaymentIntent, status: PaymentState['status'], error: string | null = null): void {
    intent.end = { status, error, since: this.#clock.now() };
  }

  /** Gives up the customer's payment as long as nobody has approved it. */
  cancelPayment(intentId: string, customer: Customer): boolean {
    const intent = this.#find(intentId);
    if (intent?.customer !== customer || this.stateOf(intent).status !== 'Created') return false;
    this.end(intent, 'Released');
    return true;
  }

  /** The card's issuer says no, in words for the customer. False when there is no such payment under way. */
  failPayment(intentId: string, text: string): boolean {
    const intent = this.#find(intentId);
    if (!intent || intent.end) return false;
    this.end(intent, 'Failed', text);
    return true;
  }

  #find(intentId: string): PaymentIntent | undefined {
    this.settle();
    return [...this.#intents.values()].find(({ id }) => id === intentId);
  }
}
