/*
 * Routes the search to one of two views by its channel. An unset channel gets the restaurants and
 * outposts view, since only 'delivery' is singled out.
 */
import { useSelector } from '@xstate/react';

import { LocationSearchDeliveryResult } from './LocationSearchDeliveryResult';
import { LocationSearchLocationsResults } from './LocationSearchLocationsResults';
import type { OutcomeProps } from './OutcomeProps';

/** What the search has come to, whichever channel it is for. */
export function LocationSearchResults(props: OutcomeProps) {
  const isDelivery = useSelector(
    props.locationSearchActorRef,
    ({ context }) => context.locationSearchType === 'delivery',
  );
  return isDelivery ? <LocationSearchDeliveryResult {...props} /> : <LocationSearchLocationsResults {...props} />;
}
