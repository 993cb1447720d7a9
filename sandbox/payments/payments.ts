import { addMinutes, addSeconds } from 'date-fns';

import type { Clock } from '../clock.ts';
import type { Ids } from '../ids.ts';
import { newCsrfToken } from '../people/csrfToken.ts';
import type { Customer } from '../people/customer.ts';
import { saveCard } from '../people/savedCards.ts';
import { labelOf, mannersOf, type PaymentError, type PaymentMethod } from './paymentMethods.ts';

const secondsUntilDelivered = 2;
const minutesUntilGivenUp = 5;

/** What the order API knows of a payment. */
export interface PaymentState {
  status: 'Approved' | 'Created' | 'Failed' | 'Fulfilled' | 'Released';
  /** The message for the customer. */
  error: string | null;
  since: Date;
}

/** Money that was charged to a customer, or at least held. */
export interface Charge {
  id: string;
  paymentIntentId: string | null;
  orderId: string;
  customer: string;
  /** Cents. */
  amount: number;
  paidWith: string;
  status: 'charged' | 'held' | 'returned';
  at: string;
}

/** What a payment is for, such as an order or a gift card. */
export interface Purchase {
  orderId: string;
  orderType: string;
  customer: Customer;
  /** Cents. */
  amount: number;
  keepsCard: boolean;
  /** Delivers the purchase, or returns a text for the customer that says why that is no longer possible. */
  deliver(method: PaymentMethod): string | null;
}

export interface PaymentIntent extends Purchase {
  id: string;
  /** A caller who knows the secret may confirm the payment. */
  secret: string;
  createdAt: Date;
  method: PaymentMethod | null;
  returnUrl: string | null;
  isWaitingForStep: boolean;
  /** Null until the vendor holds the money. */
  charge: Charge | null;
  /** When the order API learns that the money is there. */
  approvedAt: Date | null;
  refusal: PaymentError | null;
  /** Null while the outcome is open. */
  end: PaymentState | null;
}

/**
 * The payment vendor's books, and the order API's view of them. Only a confirmed payment takes money. The payments are
 * brought up to date with the clock whenever they are read.
 */
export class Payments {
  readonly charges: Charge[] = [];
  readonly #clock: Clock;
  readonly #ids: Ids;
  readonly #intents: PaymentIntent[] = [];
  readonly #methods = new Map<string, PaymentMethod>();
  readonly #customers = new Map<string, Customer>();

  constructor(clock: Clock, ids: Ids) {
    this.#clock = clock;
    this.#ids = ids;
  }

  get intents(): readonly PaymentIntent[] {
    this.settle();
    return this.#intents;
  }

  /** All payments, for the control address. */
  list() {
    return this.intents.map((intent) => {
      const { id, orderId, orderType, customer, amount, method } = intent;
      const { status, error } = this.stateOf(intent);
      const paidWith = method && labelOf(method);
      return { id, orderId, orderType, customer: customer.key, amount, paidWith, status, error };
    });
  }

  /** Issues a secret key that opens the vendor's own forms for a customer. */
  issueKey(customer: Customer): string {
    const key = newCsrfToken();
    this.#customers.set(key, customer);
    return key;
  }

  customerOf(key: string): Customer | undefined {
    return this.#customers.get(key);
  }

  addMethod(details: Omit<PaymentMethod, 'id'>): PaymentMethod {
    const method = { ...details, id: details.card?.id ?? this.nextMethodId() };
    this.#methods.set(method.id, method);
    return method;
  }

  nextMethodId(): string {
    return `pm-${this.#ids.next()}`;
  }

  /** Finds one of the customer's saved cards, or a card that was just typed in. */
  findMethod(id: string, { cards }: Pick<Customer, 'cards'>): PaymentMethod | undefined {
    const card = cards.find((saved) => saved.id === id);
    return card ? { id, type: 'card', card } : this.#methods.get(id);
  }

  start(purchase: Purchase): PaymentIntent {
    const intent: PaymentIntent = {
      ...purchase,
      id: `intent-${this.#ids.next()}`,
      secret: newCsrfToken(),
      createdAt: this.#clock.now(),
      method: null,
      returnUrl: null,
      isWaitingForStep: false,
      charge: null,
      approvedAt: null,
      refusal: null,
      end: null,
    };
    this.#intents.push(intent);
    return intent;
  }

  /** Of an order's payments, this finds the one that has gone through, else one with money, else the latest. */
  ofOrder(orderId: string, orderType: string): PaymentIntent | undefined {
    const all = this.intents.filter((intent) => intent.orderId === orderId && intent.orderType === orderType);
    const fulfilled = all.find(({ end }) => end?.status === 'Fulfilled');
    return fulfilled ?? all.find(({ charge, end }) => charge && !end) ?? all.at(-1);
  }

  /** Whether money has been taken for an order that isn't there yet. */
  isPaying(orderId: string): boolean {
    return this.intents.some((intent) => intent.orderId === orderId && intent.charge !== null && !intent.end);
  }

  stateOf({ createdAt, approvedAt, end }: PaymentIntent): PaymentState {
    if (end) return end;
    const isApproved = approvedAt !== null && approvedAt <= this.#clock.now();
    return isApproved
      ? { status: 'Approved', error: null, since: approvedAt }
      : { status: 'Created', error: null, since: createdAt };
  }

  /** Confirms the payment. A second call takes no more money. */
  confirm(intent: PaymentIntent, method: PaymentMethod, returnUrl: string | null): void {
    this.settle();
    if (intent.end || intent.charge) return;
    Object.assign(intent, { method, returnUrl });
    const { error, needsStep = false, isNeverCharged } = mannersOf(method);
    if (error) this.refuse(intent, error);
    else if (needsStep) intent.isWaitingForStep = true;
    else if (!isNeverCharged) this.#hold(intent, method);
  }

  /** Continues a payment after the guest has agreed or refused on the page outside the app. */
  finishStep(intent: PaymentIntent, isApproved: boolean): void {
    this.settle();
    if (!intent.isWaitingForStep || !intent.method || intent.end) return;
    intent.isWaitingForStep = false;
    if (isApproved) this.#hold(intent, intent.method);
    else this.refuse(intent, { code: 'authentication_failed', message: 'The payment was not approved.' });
  }

  refuse(intent: PaymentIntent, refusal: PaymentError): void {
    intent.refusal = refusal;
    intent.end = { status: 'Failed', error: refusal.message, since: this.#clock.now() };
  }

  /** Cancels the customer's payment, unless its money has been taken. */
  cancel(intentId: string, customer: Customer): boolean {
    const intent = this.intents.find(({ id }) => id === intentId);
    if (intent?.customer !== customer || intent.charge) return false;
    intent.end ??= { status: 'Released', error: null, since: this.#clock.now() };
    return intent.end.status === 'Released';
  }

  /** Takes the money at once. A card whose bank wants to ask the guest is refused. */
  charge(purchase: Pick<Purchase, 'orderId' | 'customer' | 'amount'>, method: PaymentMethod): PaymentError | null {
    const { error, needsStep } = mannersOf(method);
    if (error) return error;
    if (needsStep) return { code: 'authentication_required', message: 'Your bank wants to ask you first.' };
    this.#book(purchase, method, null, 'charged');
    return null;
  }

  /** Refunds everything that was charged for an order. */
  payBack(orderId: string): void {
    for (const charge of this.charges) if (charge.orderId === orderId) charge.status = 'returned';
  }

  /** Delivers the purchases that were paid since the last call. */
  settle(): void {
    const now = this.#clock.now();
    for (const intent of this.#intents) {
      const { approvedAt, charge, createdAt, end, method } = intent;
      if (end) continue;
      const givenUpAt = addMinutes(createdAt, minutesUntilGivenUp);
      if (!charge && givenUpAt <= now) intent.end = { status: 'Released', error: null, since: givenUpAt };
      const since = addSeconds(approvedAt ?? now, secondsUntilDelivered);
      if (!charge || !method || since > now) continue;
      // The payment ends before the delivery, because `deliver` may read the payments.
      intent.end = { status: 'Fulfilled', error: null, since };
      const reason = intent.deliver(method);
      charge.status = reason ? 'returned' : 'charged';
      if (reason) intent.end = { status: 'Failed', error: reason, since };
      else if (intent.keepsCard && method.card) saveCard(intent.customer, method.card);
    }
  }

  #hold(intent: PaymentIntent, method: PaymentMethod): void {
    intent.charge = this.#book(intent, method, intent.id, 'held');
    intent.approvedAt = addSeconds(this.#clock.now(), mannersOf(method).newsAfterSeconds ?? 0);
  }

  #book(
    { orderId, customer, amount }: Pick<Purchase, 'orderId' | 'customer' | 'amount'>,
    method: PaymentMethod,
    paymentIntentId: string | null,
    status: Charge['status'],
  ): Charge {
    const charge: Charge = {
      id: `charge-${this.#ids.next()}`,
      paymentIntentId,
      orderId,
      customer: customer.key,
      amount,
      paidWith: labelOf(method),
      status,
      at: this.#clock.now().toISOString(),
    };
    this.charges.push(charge);
    return charge;
  }
}
