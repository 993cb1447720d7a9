import { addDays, subDays } from 'date-fns';

import type { Clock } from '../clock.ts';
import type { LineItem, PlacedOrder } from '../orders/order.ts';
import type { Orders } from '../orders/orders.ts';
import type { PastOrderRecipe } from '../orders/pastOrderRecipes.ts';
import { pastOrders } from '../orders/pastOrders.ts';
import type { Customer, PaymentCard } from '../people/customer.ts';
import { newCustomer } from '../people/newCustomer.ts';
import type { People } from '../people/people.ts';
import type { Restaurant } from '../restaurants/restaurant.ts';

/** A purchase at a restaurant's counter. */
export interface Visit {
  /** The order's number, which the receipt shows. */
  orderId: string;
  restaurant: Restaurant;
  lineItems: LineItem[];
  /** The customer who showed the app's code. With null, the first customer who claims the receipt gets the points. */
  customer: Customer | null;
  card?: PaymentCard | null;
  /** Cents that the customer's credit paid. The caller takes them from the account. */
  credit?: number;
  tip?: number;
}

export interface Receipt {
  /** The id in the receipt's link. */
  id: string;
  order: PlacedOrder;
  /** The customer who got its points. */
  owner: Customer | null;
}

interface Surroundings {
  clock: Clock;
  restaurants: readonly Restaurant[];
  people: People;
  orders: Orders;
}

/** Stands for all guests who pay without the app. */
const passerBy: Customer = {
  ...newCustomer({
    id: 'passer-by',
    key: 'passer-by',
    email: '',
    firstName: '',
    lastName: '',
    phoneNumber: '',
    zipCode: '',
    birthday: null,
  }),
  cards: [{ id: 'passer-by', cardType: 'VISA', last4: '1881', nickname: null, expirationState: 'OK' }],
};

/** Receipts that other guests left on the counters: r1, r2 and so on. */
const foundReceipts: readonly PastOrderRecipe[] = [
  { daysAgo: 1, at: '12:40', restaurant: 'west-loop', dishes: ['sunday-chicken', 'iced-green-tea'], source: 'TILL' },
  {
    daysAgo: 6,
    at: '13:15',
    restaurant: 'astoria',
    dishes: [
      { dish: 'berry-patch', without: ['goat-cheese'], with: ['feta'] },
      { dish: 'cloudy-lemonade', quantity: 2 },
    ],
    source: 'TILL',
  },
  { daysAgo: 32, at: '18:20', restaurant: 'gramercy', dishes: ['market-street-chop'], source: 'TILL' },
];

/** The receipts of the restaurants' tills, and the customers who got their points. */
export class Receipts {
  readonly #world: Surroundings;
  readonly #issued: Receipt[] = [];
  #found: Receipt[] | undefined;

  constructor(world: Surroundings) {
    this.#world = world;
  }

  /** The found receipts are dated back from their first use, to fit the time that a test sets right after a reset. */
  get all(): readonly Receipt[] {
    this.#found ??= this.#findReceipts();
    return [...this.#issued, ...this.#found];
  }

  find(id: string): Receipt | undefined {
    return this.all.find((receipt) => receipt.id === id);
  }

  /** Ends a visit and writes its receipt. The till has already charged the money. */
  issueReceipt({ customer, orderId, restaurant, lineItems, card = null, credit = 0, tip = 0 }: Visit): Receipt {
    const now = this.#world.clock.now();
    const order: PlacedOrder = {
      id: orderId,
      restaurant,
      lineItems,
      delivery: null,
      reward: null,
      placement: {
        customer: customer ?? passerBy,
        placedAt: now,
        readyAt: now,
        deliveredAt: null,
        tip,
        credit,
        card,
        dropOffLocation: null,
        source: 'TILL',
        isOutpost: false,
        minutesBehind: 0,
        ending: null,
        refusedCancellationAt: null,
        isRated: false,
      },
    };
    if (customer) this.#world.orders.keepInStore(customer, order);
    const receipt = { id: `r${orderId}`, order, owner: customer };
    this.#issued.push(receipt);
    return receipt;
  }

  /** Gives the points to a customer who didn't show the code at the counter. */
  claim(receipt: Receipt, customer: Customer): void {
    const { order } = receipt;
    receipt.owner = customer;
    Object.assign(order.placement, { customer, claimedAt: this.#world.clock.now() });
    this.#world.orders.keepInStore(customer, order);
  }

  hasClaimedToday(customer: Customer): boolean {
    const yesterday = subDays(this.#world.clock.now(), 1);
    return this.#world.orders
      .inStoreOf(customer)
      .some(({ placement: { claimedAt } }) => claimedAt && claimedAt > yesterday);
  }

  isExpired({ order }: Receipt): boolean {
    return addDays(order.placement.readyAt, 30) < this.#world.clock.now();
  }

  #findReceipts(): Receipt[] {
    const { clock, orders, people, restaurants } = this.#world;
    const found = pastOrders(passerBy, restaurants, clock.now(), { recipes: foundReceipts, firstId: 62_001 });
    const june = people.customers.find(({ key }) => key === 'regular');
    const junes = june ? orders.inStoreOf(june).slice(0, 1) : [];
    return [...found, ...junes].map((order, index) => ({
      id: `r${index + 1}`,
      order,
      owner: order.placement.customer === passerBy ? null : order.placement.customer,
    }));
  }
}
