import type { Clock } from '../clock.ts';
import type { Ids } from '../ids.ts';
import type { Payments } from '../payments/payments.ts';
import { spendCredit } from '../people/availableCredit.ts';
import type { Customer } from '../people/customer.ts';
import type { People } from '../people/people.ts';
import type { Session } from '../people/session.ts';
import type { Restaurant } from '../restaurants/restaurant.ts';
import { spendReward } from '../rewards/rewards.ts';
import { ledgerOf, totalOf } from './ledgerOf.ts';
import type { LineItem, Order, PlacedOrder, Placement } from './order.ts';
import { pastOrders } from './pastOrders.ts';
import { isUnderWay } from './progressOf.ts';

/** A line item with the order that it stands or stood in. */
export interface OrderedItem {
  order: Order;
  lineItem: LineItem;
}

interface History {
  /** Newest first, like the favorites. */
  placed: PlacedOrder[];
  favorites: OrderedItem[];
}

interface Surroundings {
  clock: Clock;
  ids: Ids;
  restaurants: readonly Restaurant[];
  people: People;
  payments: Payments;
}

const itemsOf = (order: Order): OrderedItem[] => order.lineItems.map((lineItem) => ({ order, lineItem }));

/** Carts, each on a customer or a guest's session, and the orders that came of them. */
export class Orders {
  /** Since the start, the latest first. */
  readonly placed: PlacedOrder[] = [];
  readonly #world: Surroundings;
  readonly #carts = new WeakMap<Session | Customer, Order>();
  readonly #histories = new WeakMap<Customer, History>();

  constructor(world: Surroundings) {
    this.#world = world;
    world.people.onSignIn((session, customer) => this.#handOverCart(session, customer));
  }

  /** For the control address. */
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

  /** Takes the place of the cart that there was: a bag belongs to one restaurant. */
  startCart(session: Session, restaurant: Restaurant): Order {
    const id = this.#world.ids.next();
    const cart: Order = { id, restaurant, delivery: null, lineItems: [], reward: null, placement: null };
    this.#carts.set(session.customer ?? session, cart);
    return cart;
  }

  placedBy(customer: Customer): readonly PlacedOrder[] {
    this.#world.payments.settle();
    return this.#historyOf(customer).placed;
  }

  deliveryUnderWay(customer: Customer): PlacedOrder | undefined {
    const now = this.#world.clock.now();
    return this.placedBy(customer).find(({ delivery, placement }) => delivery && isUnderWay(placement, now));
  }

  place(order: Order, placement: Placement): PlacedOrder {
    const { customer, credit, placedAt } = placement;
    spendCredit(customer.credits, credit, placedAt);
    if (order.reward) spendReward(customer, order.reward);
    // A later change of the address doesn't change where this order went.
    if (order.delivery) order.delivery = { ...order.delivery, address: { ...order.delivery.address } };
    const placed = Object.assign(order, { placement });
    this.#historyOf(customer).placed.unshift(placed);
    this.placed.unshift(placed);
    if (this.#carts.get(customer) === order) this.#carts.delete(customer);
    return placed;
  }

  /** Whether the customer can still order it. */
  isOpen(order: Order, customer: Customer): boolean {
    return order.placement === null && this.#carts.get(customer) === order;
  }

  /** What a kitchen has to have ready, and when. */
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

  /** In the caller's cart, placed orders and favorites. */
  itemOf(session: Session, lineItemId: string): OrderedItem | undefined {
    return this.#itemsAround(session).find(({ lineItem }) => lineItem.id === lineItemId);
  }

  /** Anybody's: whoever has the link may see the dish. */
  sharedItem(slug: string): OrderedItem | undefined {
    const { customers, sessions } = this.#world.people;
    const everybody = [...sessions, ...customers.map((customer) => ({ csrf: '', customer }))];
    return everybody.flatMap((one) => this.#itemsAround(one)).find(({ lineItem }) => lineItem.slug === slug);
  }

  /** Whether the line item stands in a cart that isn't the caller's. */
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

  /** Written at the first sign-in and not before, so that the past fits the time that a test has set. */
  #historyOf(customer: Customer): History {
    const known = this.#histories.get(customer);
    if (known) return known;
    const { clock, restaurants } = this.#world;
    const placed = customer.key === 'regular' ? pastOrders(customer, restaurants, clock.now()) : [];
    // People name the dishes that they come back to.
    const favorites = placed.flatMap(itemsOf).filter(({ lineItem }) => lineItem.customName !== null);
    const history: History = { placed, favorites };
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
