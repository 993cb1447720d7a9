/*
 * Runs the delivery side of the location search as nested states. `searching` finds an address by
 * default, by text or by suggestion and keeps it as `deliveryLocation` in the context. `opening`
 * then decides whether a form must complete it; a submitted form is saved in `addingAddress`
 * before `opened` navigates and returns to idle. Events handled on `searching` itself leave
 * whichever child is active, which stops its actor, so a late answer can't overwrite a newer
 * choice.
 */
import { assign } from 'xstate';

import { checkIfDoor } from '../LocationResult';
import { LOCATION_SEARCH_MACHINE_MINIMAL_CHARACTERS_FOR_SEARCH } from './constants';
import { AddressFailure } from './locationSearchActors';
import { locationSearchSetup } from './locationSearchSetup';

/** The search for a delivery address, until its menu opens. For that, a new address must be saved first. */
export const deliveryRegion = locationSearchSetup.createStateConfig({
  initial: 'searching',
  states: {
    searching: {
      initial: 'deciding',
      on: {
        SET_DELIVERY_SEARCH_STRING: [
          {
            // Spaces count: '48 ' has three characters and is searched, while '48' falls through
            // to the next branch. The chosen address is dropped in both, as it no longer belongs
            // to the text.
            guard: ({ event }) => event.searchString.length >= LOCATION_SEARCH_MACHINE_MINIMAL_CHARACTERS_FOR_SEARCH,
            target: '.findingAddresses',
            actions: assign({ deliverySearchString: ({ event }) => event.searchString, deliveryLocation: undefined }),
          },
          {
            target: '.idle',
            actions: assign({
              // The short text is still stored, which also keeps the default address from
              // replacing it. Moving to idle stops a running search, so its answer can't bring
              // back the suggestions cleared here.
              deliverySearchString: ({ event }) => event.searchString,
              deliveryLocation: undefined,
              deliveryAddressPredictions: [],
            }),
          },
        ],
        SET_DELIVERY_PREDICTION_PLACE_ID: '.resolvingPlace',
        SET_DELIVERY_CUSTOMER_ADDRESS: '.resolvingPlace',
        SET_DELIVERY_PREDICTION_DETAILS: '.resolvingAddress',
        NAVIGATE_TO_RECENT_DELIVERY_LOCATION: {
          guard: 'checkIfLocationIsKnown',
          target: 'opening',
          actions: 'setDeliveryLocation',
        },
        NAVIGATE_TO_DELIVERY_LOCATION: {
          // Without a location or a slug the first check already fails, so the empty object merely
          // satisfies the type. When the guard fails, the press changes nothing.
          guard: ({ context: { deliveryLocation } }) =>
            Boolean(deliveryLocation?.restaurantSlug) && checkIfDoor(deliveryLocation ?? {}),
          target: 'opening',
          actions: assign({ entryPoint: ({ event }) => event.entryPoint }),
        },
      },
      states: {
        deciding: {
          always: [
            { guard: ({ context }) => context.locationSearchType === 'delivery', target: 'findingDefault' },
            { target: 'idle' },
          ],
        },
        idle: {
          on: {
            // When the customer has already started typing an address, it isn't replaced.
            SET_LOCATION_SEARCH_TYPE_DELIVERY: {
              // An emptied field counts as not started, so the default address can be looked up
              // again after the text is deleted.
              guard: ({ context }) => !context.deliveryLocation && !context.deliverySearchString,
              target: 'findingDefault',
              // A state's own handler replaces the one of the whole search, so it repeats these actions.
              actions: [assign({ locationSearchType: 'delivery' }), 'onLocationTypeChangeEvent'],
            },
          },
        },
        findingDefault: {
          tags: 'loadingLocations',
          invoke: {
            src: 'getDefaultDeliveryLocationActor',
            input: ({ context }) => context,
            onDone: { target: 'idle', actions: assign({ deliveryLocation: ({ event }) => event.output }) },
            onError: { target: 'idle', actions: 'onSearchByDeliveryPlaceIdError' },
          },
        },
        findingAddresses: {
          tags: 'loadingDeliveryPredictions',
          invoke: {
            src: 'searchDeliveryAddressesActor',
            // The input is read on entry, after the transition has stored the new text. A retry
            // enters again and so searches the text that is still in the context.
            input: ({ context }) => context,
            onDone: { target: 'idle', actions: assign({ deliveryAddressPredictions: ({ event }) => event.output }) },
            // The suggestions for the earlier text must go, as they would look like results for this one.
            onError: {
              target: 'unanswered',
              actions: [assign({ deliveryAddressPredictions: [] }), 'onSearchDeliveryAddressesError'],
            },
          },
        },
        /** The search has failed, so the app can't tell whether there is an address for the text. */
        unanswered: { on: { TRY_AGAIN: 'findingAddresses' } },
        resolvingPlace: {
          tags: ['loadingLocations', 'resolvingAddress'],
          invoke: {
            src: 'searchByDeliveryLocationPlaceIdActor',
            // The event is the one that led into this state. A saved address is looked up by its
            // details and a suggestion by its place id; the last branch is there because the type
            // allows any event.
            input: ({ context: { client }, event }) =>
              event.type === 'SET_DELIVERY_CUSTOMER_ADDRESS'
                ? { client, addressDetails: event.addressDetails }
                : event.type === 'SET_DELIVERY_PREDICTION_PLACE_ID'
                  ? { client, googlePlaceId: event.placeId, googlePlaceAddress: event.placeAddress }
                  : { client },
            onDone: {
              target: 'idle',
              actions: [assign({ deliveryLocation: ({ event }) => event.output }), 'onSearchByDeliveryPlaceIdEvent'],
            },
            onError: { target: 'idle', actions: 'onSearchByDeliveryPlaceIdError' },
          },
        },
        resolvingAddress: {
          tags: ['loadingLocations', 'resolvingAddress'],
          invoke: {
            src: 'searchByDeliveryLocationAddressActor',
            // This suggestion brings its address along, so no place id is needed. No other event
            // leads here; `undefined` just covers the rest of the union.
            input: ({ context: { client }, event }) => ({
              client,
              address: event.type === 'SET_DELIVERY_PREDICTION_DETAILS' ? event.predictedAddress : undefined,
            }),
            onDone: {
              target: 'idle',
              actions: [assign({ deliveryLocation: ({ event }) => event.output }), 'onSearchByDeliveryPlaceIdEvent'],
            },
            onError: { target: 'idle', actions: 'onSearchByDeliveryPlaceIdError' },
          },
        },
      },
    },
    opening: {
      always: [{ guard: 'checkIfShouldShowDeliveryAddressForm', target: 'completingAddress' }, { target: 'opened' }],
    },
    completingAddress: {
      on: {
        SUBMIT_DELIVERY_ADDRESS_FORM: {
          target: 'addingAddress',
          actions: assign({ deliveryLocation: ({ event }) => event.address }),
        },
        CANCEL_DELIVERY_ADDRESS_FORM: 'searching.idle',
      },
    },
    // No event interrupts this state: a second press would save the address twice.
    addingAddress: {
      tags: 'addingAddress',
      invoke: {
        src: 'addNewDeliveryAddressActor',
        // The context holds the address as the form submitted it. The answer is its new id, which
        // is merged in before `opened` is entered, so its entry actions run with a saved address.
        // After a failure the form returns and the submitted address stays in the context.
        input: ({ context }) => context,
        onDone: {
          target: 'opened',
          actions: assign(({ context: { deliveryLocation }, event }) => ({
            deliveryLocation: deliveryLocation && { ...deliveryLocation, addressId: event.output },
          })),
        },
        onError: {
          target: 'completingAddress',
          actions: {
            type: 'onAddDeliveryAddressIdError',
            // An `AddressFailure` brings its own reason. Anything else thrown, such as a
            // `TypeError`, is reported as 'refused'.
            params: ({ event: { error } }) => ({ reason: error instanceof AddressFailure ? error.reason : 'refused' }),
          },
        },
      },
    },
    opened: {
      entry: ['onNavigateToDeliveryLocationEvent', 'navigateToDeliveryLocation'],
      always: 'searching.idle',
    },
  },
});
