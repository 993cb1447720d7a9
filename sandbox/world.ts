import { Clock } from './clock.ts';
import { IdentityProvider } from './identity/identityProvider.ts';
import { Ids } from './ids.ts';
import { Orders } from './orders/orders.ts';
import { People } from './people/people.ts';
import { openRestaurants } from './restaurants/openRestaurants.ts';
import type { Restaurant } from './restaurants/restaurant.ts';

/** Everything that the order API remembers. A reset makes a new one. */
export interface World {
  clock: Clock;
  ids: Ids;
  restaurants: readonly Restaurant[];
  identityProvider: IdentityProvider;
  people: People;
  orders: Orders;
}

export function createWorld(): World {
  const clock = new Clock();
  const ids = new Ids(500_001);
  const restaurants = openRestaurants();
  const people = new People(ids, clock);
  return {
    clock,
    ids,
    restaurants,
    identityProvider: new IdentityProvider(clock),
    people,
    orders: new Orders({ clock, ids, restaurants, people }),
  };
}
