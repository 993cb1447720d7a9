/*
 * Builds the state behind the sandbox as a set of objects that know each other through their
 * constructors. They share one clock and one source of ids, and later parts receive the earlier
 * ones: orders use people and payments, receipts use orders, and the till uses receipts. Each call
 * to createWorld constructs a new set.
 */
import { SupportChat } from './chat/supportChat.ts';
import { Clock } from './clock.ts';
import { Firewall } from './firewall/firewall.ts';
import { GiftCards } from './gift-cards/giftCards.ts';
import { IdentityProvider } from './identity/identityProvider.ts';
import { Ids } from './ids.ts';
import { Receipts } from './in-store/receipts.ts';
import { Till } from './in-store/till.ts';
import { Messaging } from './messaging/messaging.ts';
import { Orders } from './orders/orders.ts';
import { Payments } from './payments/payments.ts';
import { People } from './people/people.ts';
import { openRestaurants } from './restaurants/openRestaurants.ts';
import type { Restaurant } from './restaurants/restaurant.ts';

/** Everything that the order API remembers. A reset makes a new one. */
export interface World {
  /**
   * Setting this clock moves the time for each part that was given it, which is how tests choose
   * the moment of an order.
   */
  clock: Clock;
  ids: Ids;
  restaurants: readonly Restaurant[];
  firewall: Firewall;
  identityProvider: IdentityProvider;
  people: People;
  payments: Payments;
  giftCards: GiftCards;
  orders: Orders;
  receipts: Receipts;
  till: Till;
  chat: SupportChat;
  messaging: Messaging;
  /** The newest version of the app, as the update service names it. */
  newestAppVersion?: string;
}

/**
 * The order of the lines follows the dependencies, so a part has to be created before the first
 * one that takes it. Pass on the instances made here: a second Payments inside the till, for
 * example, wouldn't know the payments of the orders.
 */
export function createWorld(): World {
  const clock = new Clock();
  const ids = new Ids(500_001);
  const restaurants = openRestaurants();
  const people = new People(ids, clock);
  const payments = new Payments(clock, ids);
  const orders = new Orders({ clock, ids, restaurants, people, payments });
  const receipts = new Receipts({ clock, restaurants, people, orders });
  const messaging = new Messaging();
  return {
    clock,
    ids,
    restaurants,
    firewall: new Firewall(clock),
    identityProvider: new IdentityProvider(clock),
    people,
    payments,
    giftCards: new GiftCards(clock, ids),
    orders,
    receipts,
    till: new Till({ clock, ids, restaurants, payments, receipts, messaging }),
    chat: new SupportChat(),
    messaging,
  };
}
