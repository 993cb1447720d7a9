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
  /** For the customer. */
  error: string | null;
  since: Date;
}

/** Money that was taken from somebody, or at least held. */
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

/** Something to be paid, whatever it is. */
export interface Purchase {
  orderId: string;
  orderType: string;
  customer: Customer;
  /** Cents. */
  amount: number;
  keepsCard: boolean;
  /** Hands over what has been paid for, or tells the customer why that is no longer possible. */
  deliver(method: PaymentMethod): string | null;
}

export interface PaymentIntent extends Purchase {
  id: string;
  /** Whoever knows it may confirm the payment. */
  secret: string;
  createdAt: Date;
  method: PaymentMethod | null;
  returnUrl: string | null;
  isWaitingForStep: boolean;
  /** Once the money is held. */
  charge: Charge | null;
  /** When the order API hears of the money. */
  approvedAt: Date | null;
  refusal: PaymentError | null;
  /** Null while the outcome is open. */
  end: PaymentState | null;
}

/**
 * The payment vendor's books, and what the order API makes of them. Nobody pays who hasn't confirmed it. Payments move
 * on with the clock, whenever somebody looks.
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

  /** For the control address. */
  list() {
    return this.intents.map((intent) => {
      const { id, orderId, orderType, customer, amount, method } = intent;
      const { status, error } = this.stateOf(intent);
      const paidWith = method && labelOf(method);
      return { id, orderId, orderType, customer: customer.key, amount, paidWith, status, error };
    });
  }

  /** Opens the vendor's own forms to a customer, by a key that nobody can guess. */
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

  /** A saved card of the customer's, or what somebody has just typed in. */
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

  /** The payment that counts for an order: one that has gone through, else one that has money, else the latest. */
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

  /** The guest pays. Asked again, a payment that has its money takes no more. */
  confirm(intent: PaymentIntent, method: PaymentMethod, returnUrl: string | null): void {
    this.settle();
    if (intent.end || intent.charge) return;
    Object.assign(intent, { method, returnUrl });
    const { error, needsStep = false, isNeverCharged } = mannersOf(method);
    if (error) this.refuse(intent, error);
    else if (needsStep) intent.isWaitingForStep = true;
    else if (!isNeverCharged) this.#hold(intent, method);
  }

  /** What the guest chose on the page outside the app. */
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

  /** Gives up the customer's payment, unless the money has moved. */
  cancel(intentId: string, customer: Customer): boolean {
    const intent = this.intents.find(({ id }) => id === intentId);
    if (intent?.customer !== customer || intent.charge) return false;
    intent.end ??= { status: 'Released', error: null, since: this.#clock.now() };
    return intent.end.status === 'Released';
  }

  /** Takes the money at once, without anybody to ask. */
  charge(purchase: Pick<Purchase, 'orderId' | 'customer' | 'amount'>, method: PaymentMethod): PaymentError | null {
    const { error, needsStep } = mannersOf(method);
    if (error) return error;
    if (needsStep) return { code: 'authentication_required', message: 'Your bank wants to ask you first.' };
    this.#book(purchase, method, null, 'charged');
    return null;
  }

  /** Gives back all that was charged for an order. */
  payBack(orderId: string): void {
    for (const charge of this.charges) if (charge.orderId === orderId) charge.status = 'returned';
  }

  /** Delivers what has been paid for since somebody last looked. */
  settle(): void {
    const now = this.#clock.now();
    for (const intent of this.#intents) {
      const { approvedAt, charge, createdAt, end, method } = intent;
      if (end) continue;
      const givenUpAt = addMinutes(createdAt, minutesUntilGivenUp);
      if (!charge && givenUpAt <= now) intent.end = { status: 'Released', error: null, since: givenUpAt };
      const since = addSeconds(approvedAt ?? now, secondsUntilDelivered);
      if (!charge || !method || since > now) continue;
      // Ended first: whoever delivers may look at the payments.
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
