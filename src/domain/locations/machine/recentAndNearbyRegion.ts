import { assign } from 'xstate';

import { locationSearchSetup } from './locationSearchSetup';

/**
 * What the search opens with: the places of recent orders, and those around the customer. A guest has no orders, and
 * to ask for them would end the guest's session.
 */
export const recentAndNearbyRegion = locationSearchSetup.createStateConfig({
  initial: 'deciding',
  states: {
    deciding: { always: [{ guard: 'checkIfSignedIn', target: 'loadingForCustomer' }, { target: 'loadingForGuest' }] },
    loadingForCustomer: {
      tags: 'loadingRecentAndNearbyLocations',
      invoke: {
        src: 'getRecentAndNearbyLocationsActor',
        input: ({ context }) => context,
        onDone: {
          target: 'loaded',
          actions: [{ type: 'takeLocations', params: ({ event }) => event.output }, 'onUserLocationChanged'],
        },
        onError: { target: 'loaded', actions: 'onSearchByAreaError' },
      },
    },
    loadingForGuest: {
      tags: 'loadingRecentAndNearbyLocations',
      invoke: {
        src: 'getNearbyLocationsActor',
        input: ({ context }) => context,
        onDone: {
          target: 'loaded',
          actions: [{ type: 'takeLocations', params: ({ event }) => event.output }, 'onUserLocationChanged'],
        },
        onError: { target: 'loaded', actions: 'onSearchByAreaError' },
      },
    },
    loaded: {
      // Without a channel the lists of restaurants and outposts stay hidden.
      entry: assign({ locationSearchType: ({ context }) => context.locationSearchType ?? 'pickup' }),
      on: {
        // The position may have become known since.
        SHOW_RECENT_AND_NEARBY_LOCATIONS: {
          guard: ({ context: { nearbyLocations } }) =>
            !nearbyLocations?.pickup.length && !nearbyLocations?.outpost.length,
          target: 'deciding',
        },
      },
    },
  },
});
