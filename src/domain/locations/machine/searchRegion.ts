import { assertEvent, assign } from 'xstate';

import { expandBoundsToMinimumRadius, getSearchAreaBasedOnCurrentPosition } from '../rules/searchAreas';
import type { SelectedPlace } from '../SelectedPlace';
import { LOCATION_SEARCH_MACHINE_MINIMAL_CHARACTERS_FOR_SEARCH } from './constants';
import type { BaseLocation } from './LocationSearchContext';
import { locationSearchSetup } from './locationSearchSetup';

function toBaseLocation({ description, lat, lng, types, bounds }: SelectedPlace): BaseLocation {
  const widened = bounds && expandBoundsToMinimumRadius({ bounds, centerLat: lat, centerLng: lng });
  return { name: description, latitude: lat, longitude: lng, types, bounds: widened };
}

/** The search for restaurants and outposts. There is one at a time: the next ends it, and its answer is dropped. */
export const searchRegion = locationSearchSetup.createStateConfig({
  initial: 'idle',
  on: {
    SEARCH_FOR_PREDICTIONS: {
      target: '.searchForPredictions',
      actions: assign({ searchString: ({ event }) => event.searchString }),
    },
    SELECT_PREDICTION: '.searchForPredictions.selecting',
    SEARCH_BY_AREA: { guard: ({ context }) => Boolean(context.searchArea), target: '.searchByArea' },
    SEARCH_BY_CURRENT_POSITION: '.searchByCurrentPosition',
    SHOW_RECENT_AND_NEARBY_LOCATIONS: {
      target: '.idle',
      actions: [
        'clearPredictions',
        assign({ locations: undefined, baseLocation: undefined, selectedSearchArea: undefined }),
      ],
    },
  },
  states: {
    idle: {},
    searchForPredictions: {
      initial: 'debouncing',
      states: {
        debouncing: {
          after: {
            pauseInTyping: [
              {
                guard: ({ context }) =>
                  context.searchString.length >= LOCATION_SEARCH_MACHINE_MINIMAL_CHARACTERS_FOR_SEARCH,
                target: 'searching',
                actions: [
                  assign({ predictionsSearchQuery: ({ context }) => context.searchString }),
                  'onSearchForPredictions',
                ],
              },
              { target: 'waiting', actions: 'clearPredictions' },
            ],
          },
        },
        searching: {
          invoke: {
            src: 'getPredictionsAndRestaurantsActor',
            input: ({ context }) => ({ ...context, context }),
            onDone: {
              target: 'waiting',
              actions: assign(({ event }) => ({
                predictions: event.output.predictions,
                predictionLocations: event.output.locations,
              })),
            },
            // Suggestions for an earlier text would pass for those of this one.
            onError: { target: 'unanswered', actions: ['clearPredictions', 'onSearchPredictionsAndRestaurantsError'] },
          },
        },
        selecting: {
          tags: 'loadingLocations',
          initial: 'findingPlace',
          onDone: 'waiting',
          states: {
            findingPlace: {
              invoke: {
                src: 'selectPredictionActor',
                input: ({ context: { predictions }, event }) => {
                  assertEvent(event, 'SELECT_PREDICTION');
                  return { predictions, event };
                },
                onDone: [
                  { guard: ({ event }) => !event.output, target: 'done' },
                  {
                    target: 'searchingPlace',
                    actions: assign({ baseLocation: ({ event }) => event.output && toBaseLocation(event.output) }),
                  },
                ],
                onError: { target: 'done', actions: 'onSearchPredictionsAndRestaurantsError' },
              },
            },
            searchingPlace: {
              invoke: {
                src: 'searchByGeoActor',
                input: ({ context }) => ({ client: context.client, context }),
                onDone: {
                  target: 'done',
                  actions: [
                    assign({ locations: ({ event }) => event.output, selectedSearchArea: undefined }),
                    'clearPredictions',
                  ],
                },
                onError: { target: 'done', actions: 'onSearchPredictionsAndRestaurantsError' },
              },
            },
            done: { type: 'final' },
          },
        },
        /** For the customer: to choose a suggestion, or to type on. */
        waiting: {},
        /** Nobody knows whether there is anything for the text. */
        unanswered: {},
      },
    },
    searchByArea: {
      tags: 'loadingLocations',
      // The map can be moved on meanwhile.
      entry: assign({ selectedSearchArea: ({ context }) => context.searchArea }),
      invoke: {
        src: 'searchByAreaActor',
        input: ({ context }) => ({ client: context.client, context }),
        onDone: {
          target: 'idle',
          actions: [assign({ locations: ({ event }) => event.output }), 'clearPredictions', 'onSearchByAreaEvent'],
        },
        onError: { target: 'idle', actions: 'onSearchByAreaError' },
      },
    },
    searchByCurrentPosition: {
      tags: 'loadingLocations',
      initial: 'findingPosition',
      onDone: 'idle',
      states: {
        findingPosition: {
          invoke: {
            src: 'getCurrentPositionActor',
            onDone: {
              target: 'searchingAround',
              actions: [
                assign({ currentPosition: ({ event }) => event.output }),
                {
                  type: 'onCurrentPositionChanged',
                  params: ({ event }) => ({ currentPositionCoordinates: event.output }),
                },
              ],
            },
            onError: { target: 'done', actions: 'onSearchByCurrentPositionError' },
          },
        },
        searchingAround: {
          invoke: {
            src: 'searchByAreaActor',
            input: ({ context }) => {
              const { client, currentPosition } = context;
              const searchArea =
                currentPosition && getSearchAreaBasedOnCurrentPosition({ currentPositionCoordinates: currentPosition });
              return { client, context: { ...context, searchArea } };
            },
            onDone: {
              target: 'done',
              // The map shows the customer's surroundings, and no longer a place or an area chosen before.
              actions: [
                assign({
                  locations: ({ event }) => event.output,
                  baseLocation: undefined,
                  selectedSearchArea: undefined,
                }),
                'clearPredictions',
              ],
            },
            onError: { target: 'done', actions: 'onSearchByAreaError' },
          },
        },
        done: { type: 'final' },
      },
    },
  },
});
