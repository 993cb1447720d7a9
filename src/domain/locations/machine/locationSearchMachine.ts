import { type ActorRefFrom, assign, type SnapshotFrom } from 'xstate';

import { deliveryRegion } from './deliveryRegion';
import { locationSearchSetup } from './locationSearchSetup';
import { openingRegion } from './openingRegion';
import { recentAndNearbyRegion } from './recentAndNearbyRegion';
import { searchRegion } from './searchRegion';

/** Finds where to order: a restaurant, an outpost, or an address to deliver to. Each screen that searches runs its own. */
export const locationSearchMachine = locationSearchSetup.createMachine({
  id: 'locationSearch',
  context: ({ input }) => ({
    ...input,
    searchString: '',
    predictionsSearchQuery: '',
    predictions: [],
    recentLocations: [],
    deliverySearchString: '',
    deliveryAddressPredictions: [],
  }),
  type: 'parallel',
  on: {
    SET_LOCATION_SEARCH_TYPE_PICKUP: {
      actions: [assign({ locationSearchType: 'pickup' }), 'onLocationTypeChangeEvent'],
    },
    SET_LOCATION_SEARCH_TYPE_DELIVERY: {
      actions: [assign({ locationSearchType: 'delivery' }), 'onLocationTypeChangeEvent'],
    },
    SET_LOCATION_SEARCH_TYPE_OUTPOST: {
      actions: [assign({ locationSearchType: 'outpost' }), 'onLocationTypeChangeEvent'],
    },
    SET_SEARCH_AREA: { actions: assign({ searchArea: ({ event }) => event.searchArea }) },
    SET_FOCUSED_PIN_ID: [
      {
        guard: ({ event }) => Boolean(event.id),
        actions: [assign({ focusedPinId: ({ event }) => event.id }), 'onFocusedPinIdChangeEvent'],
      },
      { actions: assign({ focusedPinId: undefined }) },
    ],
    SET_FOCUSED_CARD_ID: { actions: assign({ focusedLocationId: ({ event }) => event.id }) },
  },
  states: {
    search: searchRegion,
    recentAndNearby: recentAndNearbyRegion,
    opening: openingRegion,
    delivery: deliveryRegion,
  },
});

export type LocationSearchActorRef = ActorRefFrom<typeof locationSearchMachine>;
export type LocationSearchSnapshot = SnapshotFrom<typeof locationSearchMachine>;
