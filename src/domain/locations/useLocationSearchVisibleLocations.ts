import { useSelector } from '@xstate/react';

import type { LocationLists } from './LocationResult';
import type { LocationSearchActorRef } from './machine/locationSearchMachine';

/** What the search has found; nothing before the first one. */
export function useLocationSearchVisibleLocations({
  locationSearchActorRef,
}: {
  locationSearchActorRef: LocationSearchActorRef;
}): LocationLists | undefined {
  return useSelector(locationSearchActorRef, ({ context }) => context.locations);
}
