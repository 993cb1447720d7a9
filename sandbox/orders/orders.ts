import type { Clock } from '../clock.ts';
import type { Ids } from '../ids.ts';
import type { Payments } from '../payments/payments.ts';
import { returnCredit, spendCredit } from '../people/availableCredit.ts';
import type { Address, Customer } from '../people/customer.ts';
import type { People } from '../people/people.ts';
import type { Session } from '../people/session.ts';
import type { Restaurant } from '../restaurants/restaurant.ts';
import { countDishes, dishesAtOneTable } from '../rewards/challenges.ts';
import { earnedRules } from '../rewards/rewardRules.ts';
import { earnReward, spendReward } from '../rewards/rewards.ts';
import { ledgerOf, totalOf } from './ledgerOf.ts';
import type { LineItem, Order, Participant, PlacedOrder, Placement } from './order.ts';
import { tillOrderRecipes } from './pastOrderRecipes.ts';
import { pastOrders } from './pastOrders.ts';
import { isUnderWay } from './progressOf.ts';

/** A line item, with the order that holds or held it. */
export interface OrderedItem {
  order: Order;
  lineItem: LineItem;
}

interface History {
  /** The customer's orders, newest first. The favorites have the same order. */
  placed: PlacedOrder[];
  /** Orders at the tills of restaurants. */
  inStore: PlacedOrder[];
  favorites: OrderedItem[];
}

/** A prize that the order API congratulates a customer on, and its last day. */
export interface Celebration {
  challengeId: string;
  prize: string;
  endsAt: Date;
}

interface Surroundings {
  clock: Clock;
  ids: Ids;
  restaurants: readonly Restaurant[];
  people: People;
  payments: Payments;
}

const itemsOf = (order: Order): OrderedItem[] => order.lineItems.map((lineItem) => ({ order, lineItem }));

/** The carts of customers and of guests' sessions, and the placed orders. */
export class Orders {
  /** The orders placed since the sandbox started, the latest first. */
  readonly placed: PlacedOrder[] = [];
  readonly #world: Surroundings;
  readonly #carts = new WeakMap<Session | Customer, Order>();
  /** The carts that customers had before they joined a group order. */
  readonly #setAside = new WeakMap<Customer, Order>();
  readonly #groupOrders = new Map<string, Order>();
  readonly #celebrations = new WeakMap<Customer, Celebration>();
  readonly #histories = new WeakMap<Customer, History>();

  constructor(world: Surroundings) {
    this.#world = world;
    world.people.onSignIn((session, customer) => this.#handOverCart(session, customer));
  }

  /** All placed orders, for the control address. */
  list() {
    return this.placed.map((order) => {
      const { customer, placedAt, readyAt } = order.placement;
      const times = { placedAt: placedAt.toISOString(), readyAt: readyAt.toISOString() };
      return { id: order.id, customer: customer.key, total: totalOf(ledgerOf(order)), ...times };
    });
  }

  cartOf(session: Session): Order | undefined {
    this.#world.payments.settle();
    return this.#carts.get(session.customer ?? session);
  }

  /** Starts a new cart, which replaces the old one: a cart belongs to one restaurant. */
  startCart(session: Session, restaurant: Restaurant): Order {
    const id = this.#world.ids.next();
    const cart: Order = { id, restaurant, delivery: null, lineItems: [], reward: null, placement: null };
    this.#carts.set(session.customer ?? session, cart);
    return cart;
  }

  /** Drops the cart that was to go to an address, because the guest has moved or removed that address. */
  dropCartFor(session: Session, address: Address): void {
    const cart = this.cartOf(session);
    if (!cart || cart.delivery?.address !== address) return;
    if (session.customer) this.#clearCart(session.customer, cart);
    else this.#carts.delete(session);
  }

  groupOrder(joinCode: string): Order | undefined {
    this.#world.payments.settle();
    return this.#groupOrders.get(joinCode);
  }

  /** Gives all members of a group order the same cart. Their own carts come back once the order has been placed. */
  share(order: Order, joinCode: string, { customer }: Participant): void {
    const own = this.#carts.get(customer);
    if (own && !own.party && own.lineItems.length > 0) this.#setAside.set(customer, own);
    this.#groupOrders.set(joinCode, order);
    this.#carts.set(customer, order);
  }

  placedBy(customer: Customer): readonly PlacedOrder[] {
    this.#world.payments.settle();
    return this.#historyOf(customer).placed;
  }

  inStoreOf(customer: Customer): readonly PlacedOrder[] {
    return this.#historyOf(customer).inStore;
  }

  /** Adds a till's order to what the loyalty programme knows of the customer. */
  keepInStore(customer: Customer, order: PlacedOrder): void {
    const history = this.#historyOf(customer);
    history.inStore = [order, ...history.inStore].toSorted(
      (one, other) => other.placement.readyAt.getTime() - one.placement.readyAt.getTime(),
    );
  }

  deliveryUnderWay(customer: Customer): PlacedOrder | undefined {
    const now = this.#world.clock.now();
    return this.placedBy(customer).find(({ delivery, placement }) => delivery && isUnderWay(placement, now));
  }

  place(order: Order, placement: Placement): PlacedOrder {
    const { customer, credit, placedAt } = placement;
    spendCredit(customer.credits, credit, placedAt);
    if (order.reward) spendReward(customer, order.reward, placedAt);
    if (customer.memberSince && countDishes(order) >= dishesAtOneTable) {
      const { rule, expiresAt } = earnReward(customer, this.#world.ids.next(), earnedRules.freeSide, placedAt);
      this.#celebrations.set(customer, { challengeId: 'four-dishes', prize: rule.name, endsAt: expiresAt });
    }
    const placed = Object.assign(order, { placement });
    this.#historyOf(customer).placed.unshift(placed);
    this.placed.unshift(placed);
    for (const each of order.party?.participants ?? [{ customer }]) this.#clearCart(each.customer, order);
    return placed;
  }

  #clearCart(customer: Customer, order: Order): void {
    if (this.#carts.get(customer) !== order) return;
    const own = this.#setAside.get(customer);
    this.#setAside.delete(customer);
    if (own) this.#carts.set(customer, own);
    else this.#carts.delete(customer);
  }

  /** Returns the prize that the customer has won since the last call, if any. */
  takeCelebration(customer: Customer): Celebration | undefined {
    const celebration = this.#celebrations.get(customer);
    this.#celebrations.delete(customer);
    return celebration;
  }

  /** Cancels an order. The customer gets credit and money back, if the bank accepts that, but not the reward. */
  cancel({ id, placement }: PlacedOrder, at: Date): void {
    const { customer, card, credit } = placement;
    const isPaidBack = card?.expirationState !== 'NEARING';
    placement.ending = { at, by: 'customer', isPaidBack };
    if (!isPaidBack) return;
    returnCredit(customer.credits, credit);
    this.#world.payments.payBack(id);
  }

  /** Delays all unfinished orders by some minutes. */
  holdUp(minutes: number): void {
    const now = this.#world.clock.now();
    for (const { placement } of this.placed) if (isUnderWay(placement, now)) placement.minutesBehind += minutes;
  }

  /** Whether the order is still the customer's cart. */
  isOpen(order: Order, customer: Customer): boolean {
    return order.placement === null && this.#carts.get(customer) === order;
  }

  /** The times at which the kitchen has to have its orders ready. */
  readyTimesAt(restaurant: Restaurant): Date[] {
    return this.placed
      .filter((order) => order.restaurant === restaurant && !order.placement.ending)
      .map(({ placement }) => placement.readyAt);
  }

  favoritesOf(customer: Customer): readonly OrderedItem[] {
    return this.#historyOf(customer).favorites;
  }

  isFavorite({ customer }: Session, lineItem: LineItem): boolean {
    return customer !== null && this.favoritesOf(customer).some((favorite) => favorite.lineItem === lineItem);
  }

  setFavorite(customer: Customer, item: OrderedItem, isFavorite: boolean): void {
    const history = this.#historyOf(customer);
    const others = history.favorites.filter(({ lineItem }) => lineItem !== item.lineItem);
    history.favorites = isFavorite ? [item, ...others] : others;
  }

  /** Finds a line item in the caller's cart, placed orders and favorites. */
  itemOf(session: Session, lineItemId: string): OrderedItem | undefined {
    return this.#itemsAround(session).find(({ lineItem }) => lineItem.id === lineItemId);
  }

  /** Finds a line item of any customer: a person with the link to a dish may see it, and order it, too. */
  sharedItem(key: 'id' | 'slug', value: string): OrderedItem | undefined {
    const { customers, sessions } = this.#world.people;
    const everybody = [...sessions, ...customers.map((customer) => ({ csrf: '', customer }))];
    return everybody.flatMap((one) => this.#itemsAround(one)).find(({ lineItem }) => lineItem[key] === value);
  }

  /** Whether the line item is in another caller's cart. */
  isInAnotherCart(lineItemId: string): boolean {
    const { customers, sessions } = this.#world.people;
    return [...customers, ...sessions].some((owner) =>
      this.#carts.get(owner)?.lineItems.some(({ id }) => id === lineItemId),
    );
  }

  #itemsAround(session: Session): OrderedItem[] {
    const cart = this.cartOf(session);
    const { placed, favorites } = session.customer ? this.#historyOf(session.customer) : { placed: [], favorites: [] };
    return [...(cart ? itemsOf(cart) : []), ...placed.flatMap(itemsOf), ...favorites];
  }

  /** A customer's past is written when it is first read, so that it fits the time that a test has set. */
  #historyOf(customer: Customer): History {
    const known = this.#histories.get(customer);
    if (known) return known;
    const { clock, restaurants } = this.#world;
    const isRegular = customer.key === 'regular';
    const placed = isRegular ? pastOrders(customer, restaurants, clock.now()) : [];
    const tills = { recipes: tillOrderRecipes, firstId: 61_001 };
    const inStore = isRegular ? pastOrders(customer, restaurants, clock.now(), tills) : [];
    // Customers name the dishes that they like to order again, so a named dish is a favorite.
    const favorites = placed.flatMap(itemsOf).filter(({ lineItem }) => lineItem.customName !== null);
    const history: History = { placed, inStore, favorites };
    this.#histories.set(customer, history);
    return history;
  }

  #handOverCart(session: Session, customer: Customer): void {
    this.#historyOf(customer);
    const guests = this.#carts.get(session);
    this.#carts.delete(session);
    const hasOwn = (this.#carts.get(customer)?.lineItems.length ?? 0) > 0;
    if (guests && (guests.lineItems.length > 0 || !hasOwn)) this.#carts.set(customer, guests);
  }
}
