import { type ActorRefFrom, assign, type SnapshotFrom } from 'xstate';

import { deliveryRegion } from './deliveryRegion';
import type { LocationSearchContext } from './LocationSearchContext';
import { locationSearchSetup } from './locationSearchSetup';
import { searchRegion } from './searchRegion';

const open = { guard: 'checkIfLocationIsKnown', target: '.deciding', actions: 'setActiveLocation' } as const;

const onChecked = [
  { guard: ({ event }: { event: { output: boolean } }) => event.output, target: 'showingWarning' },
  { target: 'idle', actions: ['onNavigateToLocationEvent', 'navigateToLocation'] },
] as const;

const onUnchecked = { target: 'idle', actions: 'onCheckForLocationWarningError' } as const;

/** Opens the menu of a chosen restaurant or outpost, after its warning if there is one. The search's results stay. */
const openingRegion = locationSearchSetup.createStateConfig({
  initial: 'idle',
  on: {
    NAVIGATE_TO_LOCATION: open,
    NAVIGATE_TO_RECENT_PICKUP_LOCATION: open,
    NAVIGATE_TO_RECENT_OUTPOST_LOCATION: open,
  },
  states: {
    idle: {},
    deciding: {
      always: [
        { guard: ({ context }) => Boolean(context.activeLocation?.isOutpost), target: 'checkingOutpost' },
        { target: 'checkingRestaurant' },
      ],
    },
    checkingRestaurant: {
      invoke: {
        src: 'checkIfShouldShowPickupLocationWarningActor',
        input: ({ context }) => context,
        onDone: onChecked,
        onError: onUnchecked,
      },
    },
    checkingOutpost: {
      invoke: {
        src: 'checkIfShouldShowOutpostLocationWarningActor',
        input: ({ context }) => context,
        onDone: onChecked,
        onError: onUnchecked,
      },
    },
    showingWarning: {
      on: {
        LOCATION_WARNING_CONFIRM: { target: 'idle', actions: ['onLocationWarningConfirmEvent', 'navigateToLocation'] },
        LOCATION_WARNING_CANCEL: 'idle',
      },
    },
  },
});

const checkIfNothingIsNear = ({ nearbyLocations }: Pick<LocationSearchContext, 'nearbyLocations'>) =>
  !nearbyLocations?.pickup.length && !nearbyLocations?.outpost.length;

const waiting = { tags: 'loadingRecentAndNearbyLocations', after: { patience: 'late' } } as const;

/**
 * The places with which the search opens: those of recent orders, and those near the customer. A guest's orders aren't
 * read, because the order API would end the guest's session.
 */
const recentAndNearbyRegion = locationSearchSetup.createStateConfig({
  initial: 'deciding',
  states: {
    deciding: { always: [{ guard: 'checkIfSignedIn', target: 'loadingForCustomer' }, { target: 'loadingForGuest' }] },
    // When the customer doesn't answer the question for their location, the placeholders must still end.
    loadingForCustomer: {
      initial: 'waiting',
      states: {
        waiting,
        late: {
          invoke: {
            src: 'getRecentLocationsActor',
            input: ({ context }) => context,
            onDone: { actions: assign({ recentLocations: ({ event }) => event.output }) },
            onError: {},
          },
        },
      },
      invoke: {
        src: 'getRecentAndNearbyLocationsActor',
        input: ({ context }) => context,
        onDone: {
          target: 'loaded',
          actions: [{ type: 'takeLocations', params: ({ event }) => event.output }, 'onUserLocationChanged'],
        },
        onError: { target: 'unanswered', actions: 'onSearchByAreaError' },
      },
    },
    loadingForGuest: {
      initial: 'waiting',
      states: { waiting, late: {} },
      invoke: {
        src: 'getNearbyLocationsActor',
        input: ({ context }) => context,
        onDone: {
          target: 'loaded',
          actions: [{ type: 'takeLocations', params: ({ event }) => event.output }, 'onUserLocationChanged'],
        },
        onError: { target: 'unanswered', actions: 'onSearchByAreaError' },
      },
    },
    loaded: {
      // Without a channel the lists of restaurants and outposts stay hidden.
      entry: 'chooseChannel',
      on: {
        // The position may be known by now, so nearby places are searched again.
        SHOW_RECENT_AND_NEARBY_LOCATIONS: {
          guard: ({ context }) => checkIfNothingIsNear(context),
          target: 'deciding',
        },
        // A search around the customer that fails finds nothing, either.
        TRY_AGAIN: {
          guard: ({ context }) => Boolean(context.currentPosition) && checkIfNothingIsNear(context),
          target: 'deciding',
        },
      },
    },
    unanswered: {
      entry: 'chooseChannel',
      on: { TRY_AGAIN: 'deciding', SHOW_RECENT_AND_NEARBY_LOCATIONS: 'deciding' },
    },
  },
});

/** The search for a place to order from: a restaurant, an outpost, or a delivery address. Each screen runs its own. */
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
