/*
 * Renders the search map for a chosen search context and checks both directions: which pins and
 * buttons the context produces, and which events the guest's presses send back. A fake canvas
 * replaces the map, so the ground, a map move and the pins can be pressed as buttons. `open`
 * mounts the map, spies on the search's `send` and returns the reader that the event tests compare
 * against.
 */
import { act, fireEvent, screen } from '@testing-library/react';

import type { LocationResult } from '@/domain/locations/LocationResult';
import type { LocationSearchContext } from '@/domain/locations/machine/LocationSearchContext';
import { soho } from '@/domain/locations/testing/soho';
import { startLocationSearch } from '@/domain/locations/testing/startLocationSearch';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { LocationSearchMap } from './LocationSearchMap';

// Jest hoists this call above the imports, so the factory has to require the fake itself.
jest.mock('@/services/maps/importMapCanvas', () => require('@/services/maps/testing/FakeMapCanvas'));

const place = { lat: 40.72, lng: -74 };
/**
 * The lower-case name shows that pins capitalize it: the button reads "Soho".
 */
const restaurant: LocationResult = { ...soho, ...place, name: 'soho' };
const outpost: LocationResult = { ...restaurant, id: '2', restaurantId: '2', name: 'Lobby', restaurantSlug: 'lobby' };
const locations = { pickup: [restaurant], outpost: [outpost] };
const home = { ...restaurant, id: 'place-1', name: 'home', isDelivery: true, restaurantSlug: 'soho' };
const controls = ['Get current location and center map on it', 'Zoom in', 'Zoom out'];

async function open(context: Partial<LocationSearchContext>) {
  fakeOrderApi({});
  const { search } = startLocationSearch({ context });
  const send = jest.spyOn(search, 'send');
  await renderRoutes({ index: () => <LocationSearchMap locationSearchActorRef={search} /> }, '/');
  await screen.findByRole('button', { name: 'ground' });
  // `splice(0)` empties the spy's list, so a read gives the events since the previous read.
  return () => send.mock.calls.splice(0).map(([event]) => event);
}
const press = (name: string) => act(async () => fireEvent.click(screen.getByRole('button', { name })));
const readButtons = () =>
  screen
    .getAllByRole('button')
    .map((button) => button.getAttribute('aria-label') ?? button.textContent)
    .filter((name) => name && !['ground', 'move', ...controls].includes(name));

// Both lists are passed in the first two cases, so they also prove that the other channel's place
// gets no button. A delivery address gives "Home" twice, for the pin and its callout, and no
// search button.
it.each<[string, Partial<LocationSearchContext>, string[]]>([
  ['restaurants', { locationSearchType: 'pickup', locations }, ['Search area', 'Soho']],
  ['outposts', { locationSearchType: 'outpost', locations }, ['Search area', 'Lobby']],
  ['what is near', { locationSearchType: 'pickup', nearbyLocations: locations }, ['Search area', 'Soho']],
  [
    'the searched place and the guest',
    {
      locationSearchType: 'pickup',
      baseLocation: { name: 'Brooklyn', latitude: 40.6, longitude: -73.9, types: [] },
      currentPosition: { latitude: 40.7, longitude: -74 },
    },
    ['Search area', 'Brooklyn', 'You'],
  ],
  ['the address with its callout', { locationSearchType: 'delivery', deliveryLocation: home }, ['Home', 'Home']],
])('shows %s', async (_, context, buttons) => {
  await open(context);
  expect(readButtons()).toEqual(buttons);
});

it('passes the actions of the guest on the map to the search', async () => {
  const readEvents = await open({ locationSearchType: 'pickup', locations });
  await press('move');
  await press('Search area');
  // The area has to arrive first, because `SEARCH_BY_AREA` carries no coordinates itself.
  expect(readEvents()).toEqual([
    {
      type: 'SET_SEARCH_AREA',
      searchArea: {
        topLeft: { latitude: 40.6, longitude: -74.1 },
        bottomRight: { latitude: 40.8, longitude: -73.9 },
      },
    },
    { type: 'SEARCH_BY_AREA' },
  ]);
  await press('ground');
  expect(readEvents()).toEqual([{ type: 'SET_FOCUSED_PIN_ID' }, { type: 'SET_FOCUSED_CARD_ID' }]);
});

// A focused pin id opens the callout for restaurants. The delivery case needs none, since the
// address is the active pin by itself. Nearby places lead to another event than search results.
it.each<[string, Partial<LocationSearchContext>, object]>([
  [
    'a result',
    { locationSearchType: 'pickup', locations, focusedPinId: '1' },
    { type: 'NAVIGATE_TO_LOCATION', restaurantSlug: 'soho' },
  ],
  [
    'a restaurant nearby',
    { locationSearchType: 'pickup', nearbyLocations: locations, focusedPinId: '1' },
    { type: 'NAVIGATE_TO_RECENT_PICKUP_LOCATION', restaurantSlug: 'soho' },
  ],
  [
    'the delivery address',
    { locationSearchType: 'delivery', deliveryLocation: home },
    { type: 'NAVIGATE_TO_DELIVERY_LOCATION' },
  ],
])('opens %s from its callout', async (_, context, event) => {
  const readEvents = await open(context);
  await act(async () => fireEvent.click(screen.getByTestId(/^callout-/)));
  expect(readEvents()).toEqual([{ ...event, entryPoint: 'pin' }]);
});
