import { type LocationSearchOptions, useInitLocationSearchMachine } from './useInitLocationSearchMachine';
import { useLocationSearchFlags } from './useLocationSearchFlags';
import { useLocationSearchHelpers } from './useLocationSearchHelpers';

/** Runs a search, with all that its screen needs to follow and to drive it. */
export function useLocationSearchMachine(options?: LocationSearchOptions) {
  const [state, , service] = useInitLocationSearchMachine(options);
  const flags = useLocationSearchFlags({ locationSearchActorRef: service });
  const helpers = useLocationSearchHelpers({ locationSearchActorRef: service });
  return { state, service, flags, helpers };
}
