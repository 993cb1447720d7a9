/*
 * Takes the suggestions from fetchPredictions and feeds them back into selectPrediction, once with
 * Google and once with Radar. A suggestion is found again by an id that differs per provider, so
 * the test derives the ids the same way as the selection does.
 */
import { slugify } from '@/common/text/text';

import { openOutsideWorld } from '../testing/openOutsideWorld';
import { fetchPredictions, selectPrediction } from './locationSearchActors';

beforeEach(() => openOutsideWorld());
afterEach(() => jest.restoreAllMocks());

it.each([[false], [true]])('distinguishes two towns with the same name (Radar: %s)', async (shouldUseRadar) => {
  const predictions = await fetchPredictions('springfield', { shouldUseRadar });
  const placeIds = predictions.map((prediction) =>
    'place_id' in prediction ? prediction.place_id : slugify(prediction.formattedAddress),
  );
  const places = await Promise.all(
    placeIds.map((placeId) => selectPrediction({ predictions, event: { placeId, shouldUseRadar } })),
  );
  expect(places).toMatchObject([
    { description: expect.stringContaining('Springfield, MA'), lat: 42.1015, types: ['locality'] },
    { description: expect.stringContaining('Springfield, IL'), lat: 39.7817, types: ['locality'] },
  ]);
  // Radar's places carry no bounds at all, so the key itself must be absent, not merely undefined.
  expect(places.map((place) => 'bounds' in (place ?? {}))).toEqual([!shouldUseRadar, !shouldUseRadar]);
  expect(await selectPrediction({ predictions, event: { placeId: 'gone', shouldUseRadar } })).toBeUndefined();
});

it('fails for a place without a position, and leaves out bounds without a corner', async () => {
  const predictions = await fetchPredictions('springfield');
  const [place] = predictions;
  const placeId = place && 'place_id' in place ? place.place_id : '';
  const answer = (geometry: object) => {
    const body = { status: 'OK', results: [{ types: [], geometry }] };
    // Replaced after the suggestions were fetched, so that only the lookup of the place gets this
    // body.
    globalThis.fetch = async () => ({ ok: true, json: async () => body }) as Response;
    return selectPrediction({ predictions, event: { placeId } });
  };
  await expect(answer({})).rejects.toThrow('The place has no position');
  const corner = { lat: 1, lng: 2 };
  // The southwest corner is missing, so checkIfWhole gives false and the bounds are dropped.
  expect(await answer({ location: corner, bounds: { northeast: corner } })).not.toHaveProperty('bounds');
});
