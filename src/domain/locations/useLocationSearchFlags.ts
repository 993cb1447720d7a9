import { shallowEqual, useSelector } from '@xstate/react';

import type { LocationSearchActorRef } from './machine/locationSearchMachine';
import { getLocationSearchFlags } from './rules/getLocationSearchFlags';

export function useLocationSearchFlags({ locationSearchActorRef }: { locationSearchActorRef: LocationSearchActorRef }) {
  return useSelector(locationSearchActorRef, getLocationSearchFlags, shallowEqual);
}
