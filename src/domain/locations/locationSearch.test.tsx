/*
 * Checks the location search at two levels. The first tests drive the search directly and answer
 * its actors by hand, so they control when each result arrives. Those under 'on a screen' render
 * the hooks with the cart's providers against a simulated outside world and observe state,
 * notices, navigation and sent events. Route parameters and navigation are mocked for the whole
 * file, so each test sets `mockParams` before it renders.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';

import { CartProviders } from '@/domain/cart/testing/CartProviders';
import { useIsLoggedIn } from '@/domain/session/authState';
import { useSession } from '@/domain/session/useSession';
import { useNoticeBannersStack } from '@/plinth/notices';
import { readSentEvents } from '@/services/outside/sentEvents';

import { openOutsideWorld } from './testing/openOutsideWorld';
import { soho } from './testing/soho';
import { startLocationSearch } from './testing/startLocationSearch';
import { useLocationSearchHelpers } from './useLocationSearchHelpers';
import { useLocationSearchMachine } from './useLocationSearchMachine';
import { usePredictions } from './usePredictions';

/**
 * Jest lifts its mock calls above the imports and lets their factories use outer variables only if
 * the names start with 'mock'. These are read when a hook runs, not when the factory does, so each
 * test can assign new parameters.
 */
let mockParams: Record<string, string>;
const mockSetParams = jest.fn();
const mockNavigateToMenu = jest.fn();
jest.mock('expo-router', () => ({
  useRouter: () => ({ setParams: mockSetParams }),
  useLocalSearchParams: () => mockParams,
}));
jest.mock('@/domain/navigation/useNavigateToMenu', () => ({ useNavigateToMenu: () => mockNavigateToMenu }));
jest.mock('@/domain/reorder/steps/useConflictReview', () => ({ useConflictReview: () => jest.fn() }));
// Flags whose key starts with this prefix are on, and all others are off.
jest.mock('@/domain/flags/useFeatureFlag', () => ({ useFeatureFlag: (key: string) => key.startsWith('dezo-4731') }));

/**
 * Both hooks share one render, so a test sees the notices that belong to the state beside them.
 */
const useScreen = () => ({ ...useLocationSearchMachine(), notices: useNoticeBannersStack() });

/** The app shows no screen before it knows whether a customer is signed in. */
function SignedIn({ children }: PropsWithChildren) {
  useSession();
  // Until the session is known nothing is rendered below this point, so a hook's `result.current`
  // is still null.
  return useIsLoggedIn() && children;
}

beforeEach(() => {
  mockParams = {};
  // This forgets recorded calls but keeps implementations, so `lastCall` can't come from an
  // earlier test.
  jest.clearAllMocks();
});
// Undoes the spy on `navigator.onLine`, which would otherwise leave later tests with a fixed
// network state.
afterEach(() => jest.restoreAllMocks());

describe('a typed delivery address', () => {
  // Waits in real time, long enough for the helpers' typing delay to run out. If that delay grew
  // beyond 220 ms, the first case would find no search waiting.
  const pause = () => act(() => new Promise((resolve) => setTimeout(resolve, 220)));

  // The columns are the title, whether a suggestion is tapped, whether its address arrives before
  // the pause ends, and the part of the context expected afterwards.
  it.each([
    ['is searched when typing pauses', false, false, { deliverySearchString: '48 Pe', deliveryLocation: undefined }],
    ['gives way to a suggestion that was tapped before', true, false, { deliverySearchString: '' }],
    ['gives way also when the suggestion’s address is there at once', true, true, { deliveryLocation: soho }],
  ])('%s', async (_, isTapped, isAnswered, expected) => {
    const { search, getWaiting, answer } = startLocationSearch({ context: { locationSearchType: 'delivery' } });
    const { result } = renderHook(() => useLocationSearchHelpers({ locationSearchActorRef: search }));
    result.current.searchDeliveryAddresses('48 P');
    // Both texts are long enough to be searched, but the second replaces the first within the
    // delay, so just '48 Pe' may arrive.
    result.current.searchDeliveryAddresses('48 Pe');
    // A text that arrived after this tap would move the region to `findingAddresses` and clear the
    // chosen address, so the tap has to cancel the pending text.
    if (isTapped) result.current.setDeliveryPredictionPlaceId('p1');
    if (isAnswered) await answer('searchByDeliveryLocationPlaceIdActor', soho);
    await pause();
    expect(search.getSnapshot().context).toMatchObject(expected);
    const next = isTapped ? 'searchByDeliveryLocationPlaceIdActor' : 'searchDeliveryAddressesActor';
    // An answered lookup no longer waits, and no address search may have started behind it.
    expect(getWaiting()).toEqual(isAnswered ? [] : [next]);
  });
});

it('shows suggestions of either service, and the restaurants of the channel', async () => {
  const matched_substrings = [{ offset: 0, length: 3 }];
  const { search, answer } = startLocationSearch({ context: { locationSearchType: 'outpost' } });
  const { result } = renderHook(() => usePredictions({ locationSearchActorRef: search }));
  const flags = () => {
    const { isFetchingPredictions, hasNoPredictions, shouldRenderPredictions } = result.current;
    return [isFetchingPredictions, hasNoPredictions, shouldRenderPredictions];
  };
  // The flags stand for fetching, no predictions and rendering, in this order.
  expect(flags()).toEqual([false, false, false]);
  const type = () => act(() => search.send({ type: 'SEARCH_FOR_PREDICTIONS', searchString: 'brook' }));
  type();
  // The first text counts as fetching at once, although there is nothing to render yet.
  expect(flags()).toEqual([true, false, false]);
  await waitFor(() => expect(flags()).toEqual([true, false, true]));
  await act(() =>
    answer('getPredictionsAndRestaurantsActor', {
      predictions: [
        { place_id: 'p1', description: 'Brooklyn, NY, USA', matched_substrings },
        { formattedAddress: 'Brookline, MA USA' },
      ],
      locations: { pickup: [soho], outpost: [] },
    }),
  );
  expect(flags()).toEqual([false, false, true]);
  // Google's entry keeps its place id and matches. The other has just a text, so its id is the
  // slug of it. The restaurant list is empty because the channel is outpost; the pickup result
  // isn't shown.
  expect(result.current).toMatchObject({
    formattedPredictions: [
      { id: 'p1', address: 'Brooklyn, NY, USA', matchedSubstrings: matched_substrings },
      { id: 'brookline-ma-usa', address: 'Brookline, MA USA' },
    ],
    predictionLocations: [],
  });

  // The old suggestions stay until the next answer, even if that one is empty.
  type();
  // Unlike the first time, fetching isn't reported at once here, as there are suggestions to show
  // meanwhile.
  expect(flags()).toEqual([false, false, true]);
  await waitFor(() => expect(flags()).toEqual([true, false, true]));
  await act(() =>
    answer('getPredictionsAndRestaurantsActor', { predictions: [], locations: { pickup: [soho], outpost: [] } }),
  );
  expect(flags()).toEqual([false, true, true]);

  act(() => result.current.selectPrediction('brookline-ma-usa'));
  // The helper gives back what the actor was started with, which shows that the choice was marked
  // as Radar's.
  const chosen = await act(() => answer('selectPredictionActor'));
  expect(chosen).toMatchObject({ event: { shouldUseRadar: true } });
});

describe('on a screen', () => {
  it('works for a guest without reading orders, and shows each failure once', async () => {
    const { questions, rules } = openOutsideWorld();
    // Sent events pile up across tests, so this one looks only at those after its own start.
    const start = readSentEvents().length;
    mockParams = { orderChannel: 'in-store', category: 'bowls' };
    const { result: screen } = renderHook(useScreen, { wrapper: CartProviders });
    // The type is still undefined on the first render and then settles on 'pickup', although the
    // parameter reads 'in-store'.
    expect(screen.current.state.context.locationSearchType).toBeUndefined();
    await waitFor(() => expect(screen.current.state.context.locationSearchType).toBe('pickup'));

    const point = { latitude: 40.7, longitude: -74 };
    act(() => screen.current.helpers.setLocationSearchArea({ topLeft: point, bottomRight: point }));
    rules.add({ operation: 'LocationsSearchByRegion', fail: 'error' });
    // The search fails twice, yet one notice is expected. `toMatchObject` also compares the length
    // of an array, so a second banner would fail the check.
    for (const _ of [1, 2]) {
      act(() => screen.current.helpers.searchLocationsByArea());
      await waitFor(() => expect(screen.current.flags.isLoadingLocations).toBe(false));
    }
    expect(screen.current.notices).toMatchObject([{ id: 'location-search.notice_banner.search-by-area-error' }]);

    // The notice about the failure goes when the next try succeeds.
    rules.clear();
    act(() => screen.current.helpers.searchLocationsByArea());
    await waitFor(() => expect(screen.current.flags.isLoadingLocations).toBe(false));
    expect(screen.current.notices).toEqual([]);

    act(() => screen.current.helpers.setLocationSearchType('outpost'));
    expect(mockSetParams).toHaveBeenCalledWith({ orderChannel: 'outpost' });
    expect(
      readSentEvents()
        .slice(start)
        .map(({ details }) => details),
    ).toContainEqual(['location.channel_changed', { orderChannel: 'outpost' }]);
    // Checked last, so that it covers every request of this test.
    expect(questions.map(({ name }) => name)).not.toContain('ordersV2ForLocationWithDisclosure');
  });

  it('finds what was typed without a network once that is back', async () => {
    openOutsideWorld();
    // Kept after the outside world is opened, so going online puts the simulated `fetch` back.
    const { fetch } = globalThis;
    const setOnline = (isOnline: boolean) =>
      act(async () => {
        globalThis.fetch = isOnline ? fetch : () => Promise.reject(new TypeError('Offline'));
        jest.spyOn(navigator, 'onLine', 'get').mockReturnValue(isOnline);
        // The event announces the change, so the request and the reported state must already have
        // changed when listeners run.
        window.dispatchEvent(new Event(isOnline ? 'online' : 'offline'));
      });
    mockParams = { orderChannel: 'delivery' };
    const { result: screen } = renderHook(useScreen, { wrapper: CartProviders });
    await waitFor(() => expect(screen.current.flags.isLoadingLocations).toBe(false));

    await setOnline(false);
    act(() => screen.current.helpers.searchDeliveryAddresses('48 Perry'));
    await waitFor(() => expect(screen.current.notices).toHaveLength(1));
    await setOnline(true);
    // Nothing is typed again: the suggestions come from a retry that the returning network sets
    // off.
    await waitFor(() => expect(screen.current.state.context.deliveryAddressPredictions).not.toEqual([]));
    expect(screen.current.notices).toEqual([]);
  });

  it('opens what a customer chooses, whichever channel they look at', async () => {
    openOutsideWorld({ signedInAs: 'regular' });
    mockParams = { orderChannel: 'delivery', category: 'bowls' };
    const wrapper = ({ children }: PropsWithChildren) => (
      <CartProviders>
        <SignedIn>{children}</SignedIn>
      </CartProviders>
    );
    const { result: screen } = renderHook(useScreen, { wrapper });
    // The optional chaining is for the time before sign-in, when `current` is null.
    await waitFor(() => expect(screen.current?.state.context.deliveryLocation?.name).toBe('home'));
    await waitFor(() => expect(screen.current.state.context.recentLocations).toHaveLength(3));

    const [hudsonSquare] = screen.current.state.context.recentLocations;
    const start = readSentEvents().length;
    const options = { entryPoint: 'card' };
    if (hudsonSquare) {
      act(() => screen.current.helpers.navigateToRecentOrNearbyLocation({ location: hudsonSquare, options }));
    }
    // The screen stays on delivery, but the menu opens for pickup, as the chosen restaurant
    // decides.
    await waitFor(() =>
      expect(mockNavigateToMenu.mock.lastCall).toMatchObject([
        { orderType: 'pickup', restaurantSlug: 'hudson-square', category: 'bowls' },
      ]),
    );
    act(() => screen.current.helpers.navigateToSelectedDeliveryLocation(undefined, { entryPoint: 'delivery-cta' }));
    // No wait is needed: a saved address passes through `opening` and `opened` within the same
    // event.
    expect(mockNavigateToMenu.mock.lastCall).toMatchObject([
      { orderType: 'delivery', deliveryOrderDetail: { addressId: '2001' }, category: 'bowls' },
    ]);
    // Counting one service keeps copies of an event sent elsewhere out of the list, which must
    // hold exactly the two openings in order.
    const opened = readSentEvents()
      .slice(start)
      .flatMap(({ service, details: [name, payload] }) =>
        service === 'Mixpanel' && name === 'location.open_menu' ? [payload] : [],
      );
    expect(opened).toMatchObject([
      { location: { name: 'Hudson Square' }, entryPoint: 'card' },
      { location: { name: 'home', zip: '10014' }, entryPoint: 'delivery-cta' },
    ]);
  });
});
