import { SupportChat } from './chat/supportChat.ts';
import { Clock } from './clock.ts';
import { Firewall } from './firewall/firewall.ts';
import { GiftCards } from './gift-cards/giftCards.ts';
import { IdentityProvider } from './identity/identityProvider.ts';
import { Ids } from './ids.ts';
import { Orders } from './orders/orders.ts';
import { Payments } from './payments/payments.ts';
import { People } from './people/people.ts';
import { openRestaurants } from './restaurants/openRestaurants.ts';
import type { Restaurant } from './restaurants/restaurant.ts';

/** Everything that the order API remembers. A reset makes a new one. */
export interface World {
  clock: Clock;
  ids: Ids;
  restaurants: readonly Restaurant[];
  firewall: Firewall;
  identityProvider: IdentityProvider;
  people: People;
  payments: Payments;
  giftCards: GiftCards;
  orders: Orders;
  chat: SupportChat;
}

export function createWorld(): World {
  const clock = new Clock();
  const ids = new Ids(500_001);
  const restaurants = openRestaurants();
  const people = new People(ids, clock);
  const payments = new Payments(clock, ids);
  return {
    clock,
    ids,
    restaurants,
    firewall: new Firewall(clock),
    identityProvider: new IdentityProvider(clock),
    people,
    payments,
    giftCards: new GiftCards(clock, ids),
    orders: new Orders({ clock, ids, restaurants, people, payments }),
    chat: new SupportChat(),
  };
}
