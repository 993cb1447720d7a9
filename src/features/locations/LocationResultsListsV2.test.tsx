/*
 * Checks which cards the result lists show, in what order, and which events a press sends to the
 * search. `open` starts a search with the given context, spies on its `send` and renders the phone
 * or the wide list; tests then read card names from the page and events from the spy. The typing
 * test renders `LocationSearchResults` instead and drives the search itself.
 */
import { act, fireEvent, screen } from '@testing-library/react';

import type { LocationResult } from '@/domain/locations/LocationResult';
import type { LocationSearchContext } from '@/domain/locations/machine/LocationSearchContext';
import { soho } from '@/domain/locations/testing/soho';
import { startLocationSearch } from '@/domain/locations/testing/startLocationSearch';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import type { InteractedLocation } from './LocationResultsCard';
import { LocationResultsListsV2 } from './LocationResultsListsV2';
import { LocationSearchResults } from './LocationSearchResults';
import type { ResultsVariation } from './useLocationCards';

/**
 * Id, name and slug share one value, so cards, pins and events can be matched by the same letter.
 * Cards show it capitalised: `a` appears as `A`.
 */
const place = (id: string, more?: Partial<LocationResult>): LocationResult => ({
  ...soho,
  id,
  name: id,
  restaurantSlug: id,
  ...more,
});
const home = place('home', { isDelivery: true, addressId: '2001', restaurantSlug: 'a' });
const found = { pickup: [place('a'), place('b')], outpost: [place('lobby', { isOutpost: true })] };

async function open(
  context: Partial<LocationSearchContext>,
  variation: ResultsVariation = 'standard',
  { width = 390, ...props }: InteractedLocation & { width?: number; isExpandedByDefault?: boolean } = {},
) {
  fakeOrderApi({});
  setWindowSize(width);
  const kit = startLocationSearch({ context: { locationSearchType: 'pickup', ...context } });
  const send = jest.spyOn(kit.search, 'send');
  // The default width of 390 gives the phone list, which can collapse to a single card; 1024 gives
  // the wide list, which shows its cards without being opened.
  const List = width < 720 ? LocationResultsListsV2.XS : LocationResultsListsV2.SM;
  const list = <List {...props} locationSearchActorRef={kit.search} variation={variation} />;
  await renderRoutes({ index: () => list }, '/');
  // `splice(0)` empties the record as it reads, so each call returns only the events sent since
  // the one before.
  return { ...kit, readEvents: () => send.mock.calls.splice(0).map(([event]) => event) };
}
const getNames = () =>
  screen
    .queryAllByRole('button', { name: /^Location result/ })
    .map((card) => card.textContent?.replace('1 Main St', ''));
const press = (name: RegExp) => act(async () => fireEvent.click(screen.getAllByRole('button', { name })[0] as Element));

it('is one card on a phone, that of the pressed pin, until the customer opens the list', async () => {
  readTrackedEvents();
  // No card has the id `elsewhere`, so the first location is shown. The focused id lives in the
  // search and not in the list, which is why `b` is still the card after the list was opened and
  // closed.
  const { search } = await open({ locations: found, focusedLocationId: 'elsewhere' });
  expect(getNames()).toEqual(['A']);
  act(() => search.send({ type: 'SET_FOCUSED_CARD_ID', id: 'b' }));
  expect(getNames()).toEqual(['B']);
  await press(/^Show all locations/);
  expect(getNames()).toEqual(['A', 'B']);
  await press(/^View map/);
  expect(getNames()).toEqual(['B']);
  expect(readTrackedEvents()).toEqual([['location.listview.tapped'], ['location.mapview.tapped']]);
});

// The button needs more than one location and a channel other than delivery; of `found`, the
// outpost channel has only `lobby`.
it.each<[string, Partial<LocationSearchContext>]>([
  ['a single result', { locationSearchType: 'outpost', locations: found }],
  ['a delivery', { locationSearchType: 'delivery', deliveryLocation: home }],
  ['nothing', {}],
])('has no button for more cards with %s', async (_, context) => {
  await open(context);
  expect(screen.queryByRole('button', { name: 'Show all locations' })).toBeNull();
});

it('closes for the suggestions whenever the customer types', async () => {
  fakeOrderApi({});
  setWindowSize(390);
  const { search, answer } = startLocationSearch({
    context: { locationSearchType: 'pickup', recentLocations: [home], nearbyLocations: found },
  });
  await renderRoutes({ index: () => <LocationSearchResults locationSearchActorRef={search} /> }, '/');
  const type = async (searchString: string) => {
    await act(async () => search.send({ type: 'SEARCH_FOR_PREDICTIONS', searchString }));
    // The 5 ms pass inside `act`, so that state updates arriving meanwhile are applied before the
    // test goes on.
    await act(() => new Promise((resolve) => setTimeout(resolve, 5)));
  };
  await type('b');
  expect(getNames()).toEqual(['DeliveryHome', 'A', 'B']);
  await press(/^View map/);
  await type('bro');
  await act(() =>
    answer('getPredictionsAndRestaurantsActor', { predictions: [], locations: { pickup: [place('c')], outpost: [] } }),
  );
  expect(getNames()).toEqual(['C']);
});

// The recent delivery appears in each channel, while nearby places follow the channel. Deliveries
// have none here, so that group is left out together with its heading.
it.each<[string, Partial<LocationSearchContext>, string]>([
  ['restaurants', {}, 'RecentDeliveryHomeNearbyAB'],
  ['outposts', { locationSearchType: 'outpost' }, 'RecentDeliveryHomeNearbyLobby'],
  ['deliveries', { locationSearchType: 'delivery' }, 'RecentDeliveryHome'],
])('begins with recent and nearby places for %s', async (_, context, text) => {
  const { search } = await open({ recentLocations: [home], nearbyLocations: found, ...context }, 'recent-and-nearby', {
    width: 1024,
  });
  // No search has answered yet, so the cards can't come from its results.
  expect(search.getSnapshot().context.locations).toBeUndefined();
  const list = document.querySelector('[data-a11y-selector="locations.results.container"]');
  expect(list?.textContent?.replaceAll('1 Main St', '')).toBe(text);
});

it('tells two flats in one building apart', async () => {
  const complain = jest.spyOn(console, 'error');
  // The copy keeps the id `home`, so keys made from ids alone would clash; the list prefers
  // `addressId`, which gives 2001 and 2002.
  const neighbor = { ...home, name: 'neighbor', addressId: '2002' };
  await open({ recentLocations: [home, neighbor] }, 'recent-and-nearby', { width: 1024 });
  expect(getNames()).toEqual(['DeliveryHome', 'DeliveryNeighbor']);
  // Of two cards with the same key, one might stay when the list changes.
  expect(complain.mock.calls.join()).not.toContain('same key');
});

// The same delivery sends different events: as the search's own delivery it goes without an id, as
// a recent place it has to name its address.
it.each<[string, Partial<LocationSearchContext>, ResultsVariation, object]>([
  ['a', { locations: found }, 'standard', { type: 'NAVIGATE_TO_LOCATION', restaurantSlug: 'a', entryPoint: 'card' }],
  [
    'Delivery',
    { locationSearchType: 'delivery', deliveryLocation: home },
    'standard',
    { type: 'NAVIGATE_TO_DELIVERY_LOCATION', entryPoint: 'delivery-cta' },
  ],
  [
    'Delivery',
    { recentLocations: [home] },
    'recent-and-nearby',
    { type: 'NAVIGATE_TO_RECENT_DELIVERY_LOCATION', addressId: '2001', entryPoint: 'delivery-cta' },
  ],
])('opens %s', async (name, context, variation, event) => {
  const { readEvents } = await open(context, variation);
  await press(new RegExp(`^Location result for ${name}`));
  expect(readEvents()).toEqual([event]);
});

it('is locked while a location is being opened', async () => {
  const interacted = { interactedLocationRestaurantSlug: 'b', width: 1024 };
  const { readEvents } = await open({ locations: found }, 'standard', interacted);
  const [a, b] = screen.getAllByRole('button', { name: /^Location result/ });
  // Card `b` is the chosen one: busy but not disabled, so that it can keep the focus, while its
  // press handler is taken away. Card `a` is disabled outright.
  expect([a?.ariaDisabled, a?.ariaBusy, b?.ariaDisabled, b?.ariaBusy]).toEqual(['true', 'false', null, 'true']);
  for (const card of [a, b]) fireEvent.click(card as Element);
  expect(readEvents()).toEqual([]);
});
