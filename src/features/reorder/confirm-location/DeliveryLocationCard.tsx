/*
 * Shows a saved delivery address as a location card that is marked as accepting orders.
 */
import { LocationCard } from '@/plinth/places';

import type { ReorderAddress } from './getReorderPin';

export function DeliveryLocationCard({ address }: { address: ReorderAddress }) {
  const { id, name, street, secondaryStreet, city, state, zipCode } = address;
  // The second street line is joined only if there is one: "1 Main St" and "Apt 2" become "1 Main
  // St, Apt 2".
  return (
    <LocationCard
      {...{ id, city, state, zipCode }}
      name={name ?? ''}
      address={secondaryStreet ? `${street}, ${secondaryStreet}` : street}
      acceptingOrders
    />
  );
}
