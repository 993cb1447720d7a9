/*
 * Runs one search at a time, because an event handled at the region's root leaves the active state
 * and stops its timer or actor. Typed text waits for a pause and then fetches suggestions, a
 * chosen suggestion becomes a place to search around, and an area or the customer's position is
 * searched directly. Place and area searches keep their target in `sought` and copy it into the
 * context together with the found `locations`, so a failed search leaves the earlier results with
 * the place they belong to. The helpers at the end turn places and positions into bounds in
 * degrees.
 */
import { assertEvent, assign } from 'xstate';

import type { Bounds, Position, SearchArea, SelectedPlace } from '../Position';
import { getDistanceInMiles } from '../rules/distance';
import {
  LOCATION_SEARCH_MACHINE_MINIMAL_CHARACTERS_FOR_SEARCH,
  LOCATION_SEARCH_MACHINE_MINIMUM_RADIUS_MILES,
} from './constants';
import type { BaseLocation } from './LocationSearchContext';
import { locationSearchSetup } from './locationSearchSetup';

function toBaseLocation({ description, lat, lng, types, bounds }: SelectedPlace): BaseLocation {
  // A place without bounds keeps `undefined` here, so only bounds that exist can be widened.
  const widened = bounds && expandBoundsToMinimumRadius({ bounds, centerLat: lat, centerLng: lng });
  return { name: description, latitude: lat, longitude: lng, types, bounds: widened };
}

/** The search for restaurants and outposts. A new search ends the running one, whose answer is dropped. */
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
                // This reads the text when the pause ends, not when a key is pressed. Each
                // SEARCH_FOR_PREDICTIONS enters `debouncing` anew and restarts the delay, so only
                // the last text is sent. Spaces count as characters, and a text that is too short
                // clears the old suggestions instead of asking for new ones.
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
            // The input is computed once, on entry, so later changes to the context don't reach a
            // running request.
            input: ({ context }) => ({ ...context, context }),
            onDone: {
              target: 'waiting',
              actions: assign(({ event }) => ({
                predictions: event.output.predictions,
                predictionLocations: event.output.locations,
              })),
            },
            // The suggestions for the earlier text must go, as they would look like results for this one.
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
                  // The input sees the event that caused the entry. This state is entered only
                  // through SELECT_PREDICTION, and the assertion throws if a new transition ever
                  // leads here with another event.
                  assertEvent(event, 'SELECT_PREDICTION');
                  return { predictions, event };
                },
                onDone: [
                  { guard: ({ event }) => !event.output, target: 'done' },
                  {
                    target: 'searchingPlace',
                    actions: assign(({ event }) => ({
                      sought: {
                        baseLocation: event.output && toBaseLocation(event.output),
                        selectedSearchArea: undefined,
                      },
                    })),
                  },
                ],
                onError: { target: 'done', actions: 'onSearchPredictionsAndRestaurantsError' },
              },
            },
            searchingPlace: {
              invoke: {
                src: 'searchByGeoActor',
                // The spread order matters: `sought` overrides the place and area of the last
                // search, but only in this copy. The context itself still describes the results on
                // show until `onDone` replaces both together.
                input: ({ context }) => ({
                  client: context.client,
                  context: { ...context, ...context.sought },
                }),
                onDone: {
                  target: 'done',
                  actions: [
                    assign(({ context, event }) => ({ ...context.sought, locations: event.output })),
                    'clearPredictions',
                  ],
                },
                onError: { target: 'done', actions: 'onSearchPredictionsAndRestaurantsError' },
              },
            },
            done: { type: 'final' },
          },
        },
        /** The customer can choose a suggestion or type on. */
        waiting: {},
        /** The search has failed, so the app can't tell whether there is anything for the text. */
        unanswered: { on: { TRY_AGAIN: 'debouncing' } },
      },
    },
    searchByArea: {
      tags: 'loadingLocations',
      // The searched area is kept, as the customer may move the map meanwhile.
      entry: assign(({ context }) => ({ sought: { selectedSearchArea: context.searchArea } })),
      invoke: {
        src: 'searchByAreaActor',
        // The guard on SEARCH_BY_AREA has made sure that `searchArea` is set. A later
        // SET_SEARCH_AREA changes neither this input nor the area held in `sought`.
        input: ({ context }) => ({ client: context.client, context }),
        onDone: {
          target: 'idle',
          actions: [
            assign(({ context, event }) => ({ ...context.sought, locations: event.output })),
            'clearPredictions',
            'onSearchByAreaEvent',
          ],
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
              // The position was stored by the transition into this state, so it is the one just
              // read. The square goes only into the actor's input, and the `searchArea` that the
              // view has set stays as it is.
              const searchArea =
                currentPosition && getSearchAreaBasedOnCurrentPosition({ currentPositionCoordinates: currentPosition });
              return { client, context: { ...context, searchArea } };
            },
            onDone: {
              target: 'done',
              // The map now shows the customer's surroundings, so an earlier place or area is dropped.
              actions: [
                assign({
                  // Results and their origin change in one step. If the search fails, the earlier
                  // results, place and area all remain.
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

/** The same factor serves latitude and longitude. So, away from the equator, a square is narrower than it is high. */
export const MILE_IN_DEGREES = 0.01153;

/** Replaces the bounds of a small place by a larger square, as there would be hardly any restaurant within them. */
export function expandBoundsToMinimumRadius({
  bounds,
  centerLat,
  centerLng,
}: {
  bounds: Bounds;
  /**
   * The center is the place's own position, which needn't be the middle of its bounds. The
   * replacing square is built around this point, so it can be shifted against the old bounds.
   */
  centerLat: number;
  centerLng: number;
}): Bounds {
  const radius = LOCATION_SEARCH_MACHINE_MINIMUM_RADIUS_MILES;
  // The farthest corner decides, so a long, narrow place keeps its bounds as soon as one corner is
  // far enough away. A distance equal to the minimum is enough, too.
  if (getRadiusFromBounds(centerLat, centerLng, bounds) >= radius) return bounds;
  // Converts miles to degrees: a radius of 10 miles would give a reach of 0.1153 in each
  // direction.
  const reach = radius * MILE_IN_DEGREES;
  return {
    southwest: { lat: centerLat - reach, lng: centerLng - reach },
    northeast: { lat: centerLat + reach, lng: centerLng + reach },
  };
}

/** The square around a position, from its north-west to its south-east corner. */
export function getSearchAreaBasedOnCurrentPosition({
  currentPositionCoordinates: { latitude, longitude },
  radiusInMiles = 5,
}: {
  currentPositionCoordinates: Position;
  /**
   * This is half the length of a side, not the distance to a corner, so the corners lie farther
   * away than this.
   */
  radiusInMiles?: number;
}): SearchArea {
  // With the default of 5 miles the reach is 0.05765 degrees. Around latitude 40 and longitude
  // -74, the top left corner is then 40.05765, -74.05765 and the bottom right one 39.94235,
  // -73.94235.
  const reach = radiusInMiles * MILE_IN_DEGREES;
  return {
    topLeft: { latitude: latitude + reach, longitude: longitude - reach },
    bottomRight: { latitude: latitude - reach, longitude: longitude + reach },
  };
}

/** Gives the distance from a place's center to its farthest corner, in miles. */
export function getRadiusFromBounds(latitude: number, longitude: number, { southwest, northeast }: Bounds): number {
  // Bounds hold two corners, and pairing each latitude with each longitude gives all four. From
  // southwest 1, 2 and northeast 3, 4 come 1, 2 and 1, 4 and 3, 2 and 3, 4.
  const corners = [southwest.lat, northeast.lat].flatMap((lat) =>
    [southwest.lng, northeast.lng].map((lng) => ({ latitude: lat, longitude: lng })),
  );
  // All four are measured because the center may lie off the middle, which makes any of them the
  // farthest.
  return Math.max(...corners.map((corner) => getDistanceInMiles({ latitude, longitude }, corner)));
}
