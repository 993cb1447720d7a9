/*
 * Checks the suggestions as the guest meets them, through roles and labels, and compares the
 * events sent to the search and to tracking. `draw` mounts a piece on a phone-sized screen, next
 * to a second route that shows only the banners. `open` builds on it for the suggestions list and
 * returns a reader of the sent events. The last two tests call `draw` directly, for the address
 * list and the hint.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { router } from 'expo-router';
import type { ReactNode } from 'react';

import type { LocationSearchContext } from '@/domain/locations/machine/LocationSearchContext';
import { soho } from '@/domain/locations/testing/soho';
import { startLocationSearch } from '@/domain/locations/testing/startLocationSearch';
import { fakeOrderApi } from '@/order-api/testing/fakeOrderApi';
import { useNoticeBannersStack } from '@/plinth/notices';
import { setWindowSize } from '@/plinth/theme/setWindowSize';
import { readTrackedEvents } from '@/ui/testing/readTrackedEvents';
import { renderRoutes } from '@/ui/testing/renderRoutes';

import { LocationSearchPredictionAddressesList } from './DeliveryAddresses';
import { LocationResultsListInfoMessage } from './LocationResultsListInfoMessage';
import { LocationSearchPredictionsList } from './LocationSearchPredictionsList';

const troy = {
  place_id: 'p1',
  description: 'Troy, NY, USA',
  terms: [],
  matched_substrings: [{ offset: 0, length: 3 }],
};
/**
 * Both lists are present but empty, as after a search for names without a match.
 */
const nothing = { pickup: [], outpost: [] };
const restaurants = { pickup: [soho], outpost: [] };

/**
 * An `output` element has the implicit role "status", by which the banner test finds it.
 */
const Banners = () => <output>{useNoticeBannersStack().map(({ text }) => text)}</output>;

async function draw(piece: ReactNode) {
  fakeOrderApi({});
  // The width is set before rendering, so the first render already uses the phone layout.
  setWindowSize(390);
  await renderRoutes({ index: () => piece, menu: Banners }, '/');
}
async function open(context: Partial<LocationSearchContext>) {
  const { search } = startLocationSearch({ context: { locationSearchType: 'pickup', ...context } });
  const send = jest.spyOn(search, 'send');
  await draw(<LocationSearchPredictionsList locationSearchActorRef={search} />);
  // Reads off what was tracked while mounting, so that a test compares only its own presses.
  readTrackedEvents();
  return () => send.mock.calls.splice(0).map(([event]) => event);
}
const press = (role: string, name: RegExp) => act(async () => fireEvent.click(screen.getByRole(role, { name })));
/**
 * `queryAllByRole` gives an empty list where `getAllByRole` would throw, and some tests expect
 * exactly that.
 */
const getLabels = (role: string) =>
  screen.queryAllByRole(role).map((element) => element.getAttribute('aria-label') ?? element.textContent);

it('offers places and restaurants in two tabs', async () => {
  const readEvents = await open({ predictions: [troy], predictionLocations: restaurants });
  expect(getLabels('tab')).toEqual(['Locations (1)', 'OT Restaurants (1)']);
  // The restaurant is pressed before the place, because the buttons are gone once a place has been
  // chosen.
  await press('tab', /^OT/);
  await press('button', /^Location result for Soho/);
  await press('tab', /^Locations/);
  await press('button', /^Selects "Troy, NY, USA" address/);
  // The list passes no navigation options, so `entryPoint` is undefined here, unlike on the map,
  // where it is "pin".
  expect(readEvents()).toEqual([
    { type: 'NAVIGATE_TO_LOCATION', restaurantSlug: 'soho', entryPoint: undefined },
    { type: 'SELECT_PREDICTION', placeId: 'p1', shouldUseRadar: false },
  ]);
  expect(readTrackedEvents()).toEqual([
    ['location.search_prediction.location-press', { restaurantName: 'Soho' }],
    ['location.search_prediction.press', { predictionAddress: 'Troy, NY, USA' }],
  ]);
  // The customer can't choose a second suggestion while the first one is being searched.
  expect(getLabels('button')).toEqual([]);
});

it.each<[string, Partial<LocationSearchContext>, string[]]>([
  ['places', { predictions: [troy], predictionLocations: nothing }, ['Selects "Troy, NY, USA" address']],
  ['restaurants', { predictionLocations: restaurants }, ['Location result for Soho', 'Open location details for Soho']],
])('has no tabs for %s alone', async (_, context, labels) => {
  await open(context);
  expect([getLabels('tab'), getLabels('button')]).toEqual([[], labels]);
});

it('tells when nothing was found, also screen readers', async () => {
  await open({ predictionLocations: nothing });
  expect(screen.getByRole('img', { name: 'No results' })).toBeTruthy();
  expect(screen.getByRole('alert').textContent).toMatch(/^Oh no! We couldn't find any locations\./);
});

it('highlights the typed text in an address', async () => {
  const onPress = jest.fn();
  const address = 'Elm St. (E), St. (E) Stop';
  // Offset 4 and length 7 mark the first "St. (E)" only, yet the same text later in the address is
  // expected to be highlighted too. The dot and the brackets have a special meaning in regular
  // expressions, so the test also covers text that would need escaping there.
  const found = { id: 'p2', name: 'work', address, matchedSubstrings: [{ offset: 4, length: 7 }] };
  await draw(<LocationSearchPredictionAddressesList addresses={[found]} onPress={onPress} />);
  expect(screen.getAllByText('St. (E)')).toHaveLength(2);
  await press('button', /^Select Elm St/);
  expect(onPress).toHaveBeenCalledWith('p2', address);
});

it('shows one banner with a hint on a phone, and removes it when the guest leaves the screen', async () => {
  const hint = <LocationResultsListInfoMessage text="Enter an address" illustration="" />;
  await draw(
    <>
      <Banners />
      {hint}
      {hint}
    </>,
  );
  // The hint is mounted twice. Two banners would double this text.
  expect(screen.getByRole('status').textContent).toBe('Enter an address');
  await act(async () => router.push('/menu'));
  // The menu route renders its own `Banners`, so an empty text means that the hint took its banner
  // away when the guest left.
  expect(screen.getByRole('status').textContent).toBe('');
});
