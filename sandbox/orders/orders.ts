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

/** A line item with the order that it stands or stood in. */
export interface OrderedItem {
  order: Order;
  lineItem: LineItem;
}

interface History {
  /** Newest first, like the favorites. */
  placed: PlacedOrder[];
  /** From the tills of restaurants. */
  inStore: PlacedOrder[];
  favorites: OrderedItem[];
}

/** What the order API congratulates a customer on, and until when the prize can be used. */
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

/** Carts, each on a customer or a guest's session, and the orders that came of them. */
export class Orders {
  /** Since the start, the latest first. */
  readonly placed: PlacedOrder[] = [];
  readonly #world: Surroundings;
  readonly #carts = new WeakMap<Session | Customer, Order>();
  /** What customers had in their bags before they joined others. */
  readonly #setAside = new WeakMap<Customer, Order>();
  readonly #groupOrders = new Map<string, Order>();
  readonly #celebrations = new WeakMap<Customer, Celebration>();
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

  /** Whoever changes or removes an address loses the bag that was to go there. */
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

  /** Gives everybody at a table the same bag. What was in theirs waits until the order is placed. */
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

  /** A till's order that the loyalty programme has come to know. */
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

  /** What there is to celebrate since the customer was last told. */
  takeCelebration(customer: Customer): Celebration | undefined {
    const celebration = this.#celebrations.get(customer);
    this.#celebrations.delete(customer);
    return celebration;
  }

  /** Ends an order for the customer. Its reward is gone; all else comes back, if the bank takes it. */
  cancel({ id, placement }: PlacedOrder, at: Date): void {
    const { customer, card, credit } = placement;
    const isPaidBack = card?.expirationState !== 'NEARING';
    placement.ending = { at, by: 'customer', isPaidBack };
    if (!isPaidBack) return;
    returnCredit(customer.credits, credit);
    this.#world.payments.payBack(id);
  }

  /** The kitchens fall behind with all that they have not finished. */
  holdUp(minutes: number): void {
    const now = this.#world.clock.now();
    for (const { placement } of this.placed) if (isUnderWay(placement, now)) placement.minutesBehind += minutes;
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

  /** Anybody's: whoever has the link may see the dish, and have it, too. */
  sharedItem(key: 'id' | 'slug', value: string): OrderedItem | undefined {
    const { customers, sessions } = this.#world.people;
    const everybody = [...sessions, ...customers.map((customer) => ({ csrf: '', customer }))];
    return everybody.flatMap((one) => this.#itemsAround(one)).find(({ lineItem }) => lineItem[key] === value);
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
    const isRegular = customer.key === 'regular';
    const placed = isRegular ? pastOrders(customer, restaurants, clock.now()) : [];
    const tills = { recipes: tillOrderRecipes, firstId: 61_001 };
    const inStore = isRegular ? pastOrders(customer, restaurants, clock.now(), tills) : [];
    // People name the dishes that they come back to.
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
