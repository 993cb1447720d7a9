import type { Clock } from '../clock.ts';
import type { Ids } from '../ids.ts';
import { isCsrfToken, newCsrfToken } from './csrfToken.ts';
import type { Address, Customer } from './customer.ts';
import { type Identity, newCustomer } from './newCustomer.ts';
import type { Session } from './session.ts';
import { startingCustomers } from './startingCustomers.ts';

/** More than a developer ever has windows open. Beyond it, the session that was unused longest is forgotten. */
const maxSessions = 10_000;

export type SignInListener = (session: Session, customer: Customer) => void;

const findCustomer = (customers: readonly Customer[], keyOrEmail: string) =>
  customers.find(({ key, email }) => [key, email].includes(keyOrEmail));

/** The callers of the order API: sessions by their CSRF token, and the customers who can sign in. */
export class People {
  readonly #ids: Ids;
  readonly #clock: Clock;
  readonly #sessions = new Map<string, Session>();
  readonly #guestAddresses = new WeakMap<Session, Address[]>();
  readonly #signInListeners: SignInListener[] = [];
  #customers: Customer[] | undefined;

  constructor(ids: Ids, clock: Clock) {
    this.#ids = ids;
    this.#clock = clock;
  }

  /** The customers are made when first read, so that their past fits the time that a test sets after a reset. */
  get customers(): Customer[] {
    this.#customers ??= startingCustomers(this.#clock.now());
    return this.#customers;
  }

  get sessions(): Iterable<Session> {
    return this.#sessions.values();
  }

  /** A token of an earlier run opens a guest's session. A text that is no token gets one that isn't kept. */
  sessionFor(csrf: string): Session {
    const session = this.#sessions.get(csrf) ?? { csrf: isCsrfToken(csrf) ? csrf : newCsrfToken(), customer: null };
    if (session.csrf === csrf) this.keep(session);
    return session;
  }

  keep(session: Session): void {
    this.#sessions.delete(session.csrf);
    this.#sessions.set(session.csrf, session);
    const [quietest] = this.#sessions.keys();
    if (this.#sessions.size > maxSessions && quietest) this.#sessions.delete(quietest);
  }

  onSignIn(listener: SignInListener): void {
    this.#signInListeners.push(listener);
  }

  signIn(session: Session, customer: Customer): void {
    customer.addresses.push(...(this.#guestAddresses.get(session) ?? []));
    this.#guestAddresses.delete(session);
    session.customer = customer;
    for (const listener of this.#signInListeners) listener(session, customer);
  }

  signInAs(csrf: string, keyOrEmail: string): void {
    const customer = findCustomer(this.customers, keyOrEmail);
    if (customer) this.signIn(this.sessionFor(csrf), customer);
  }

  /** This doesn't create the customers, so a test can still set the time. */
  checkIfKnown(keyOrEmail: string): boolean {
    return findCustomer(this.#customers ?? startingCustomers(this.#clock.now()), keyOrEmail) !== undefined;
  }

  /** The old token stays valid for a guest. The new token is for the next person who uses the phone. */
  signOut(session: Session): Session {
    session.customer = null;
    return this.sessionFor(newCsrfToken());
  }

  customerByEmail(email: string): Customer | undefined {
    return this.customers.find((customer) => customer.email.toLowerCase() === email.toLowerCase());
  }

  join(details: Omit<Identity, 'id' | 'key'>): Customer {
    const id = this.#ids.next();
    const customer = newCustomer({ ...details, id, key: id });
    this.customers.push(customer);
    return customer;
  }

  /** The caller's addresses. A guest's address for a delivery stays with the session until a customer signs in. */
  addressesOf(session: Session): Address[] {
    if (session.customer) return session.customer.addresses;
    const addresses = this.#guestAddresses.get(session) ?? [];
    this.#guestAddresses.set(session, addresses);
    return addresses;
  }
}
