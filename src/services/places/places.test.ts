/*
 * Runs the suggestion and geocoding calls against the sandbox's own handler, then the suggestions
 * against two kinds of failing answer. The global `fetch` is a mock, and each test gives it its
 * behavior before the first call. The first test carries a place id from a suggestion into the
 * geocoding call, so the sandbox's two answers have to agree on ids.
 */
import { answerPlaces } from '../../../sandbox/places/answerPlaces';
import { fetchGeoData } from './fetchGeoData';
import { fetchPredictions } from './fetchPredictions';
import { fetchRadarPredictions, RADAR_LAYERS } from './fetchRadarPredictions';
import { PLACES_TYPES } from './placeSearch';

const fetch = jest.fn<Promise<unknown>, [url: string, init: RequestInit]>();
globalThis.fetch = fetch as never;

/** Calls the sandbox's code directly, without a network. */
async function askSandbox(address: string) {
  // `end` puts the text here, and `json` parses it when it is called, after `answerPlaces` has
  // returned.
  let body = '';
  const response = { writeHead: () => {}, end: (text: string) => (body = text) };
  answerPlaces(new URL(address), response as never);
  return { ok: true, json: async () => JSON.parse(body) };
}

it('finds addresses and regions in the sandbox while there is no key', async () => {
  fetch.mockImplementation(askSandbox);
  const { predictions } = await fetchPredictions({ input: '48 perry' });
  expect(predictions.map(({ description }) => description)).toEqual(['48 Perry St, New York, NY, USA']);
  const { results } = await fetchGeoData({ placeId: predictions[0]?.place_id ?? '' });
  expect(results).toMatchObject([{ geometry: { location: { lat: expect.any(Number) } } }]);

  const regions = await fetchPredictions({ input: 'brook', placesTypes: [PLACES_TYPES.REGION] });
  expect(regions.predictions).toMatchObject([{ description: 'Brooklyn, NY, USA' }]);
  const coarse = await fetchRadarPredictions({ query: 'brook', layers: [RADAR_LAYERS.COARSE], near: '40.7,-74' });
  expect(coarse.addresses).toMatchObject([{ city: 'Brooklyn', layer: 'locality' }]);
});

// The first case succeeds by HTTP and fails by its `status` field; the second fails by HTTP and
// has no `json` at all. Both have to reject.
it.each([
  ['denies the key', { ok: true, json: async () => ({ status: 'REQUEST_DENIED', predictions: [] }) }],
  ['is down', { ok: false, status: 503 }],
])('does not take it for an empty answer when the service %s', async (_, answer) => {
  fetch.mockResolvedValue(answer);
  await expect(fetchPredictions({ input: '48 perry', apiKey: 'key' })).rejects.toThrow();
  expect(fetch.mock.lastCall?.[0]).toMatch(/^https:\/\/maps\.googleapis\.com\/.*key=key/);
});
