/*
 * Drives the location search with events, answers or fails its requests by hand, and then compares
 * the flags, the context and the recorded actions. Because each test decides when an answer
 * arrives, it can deliver an outdated one late and show that it changes nothing. Requests with the
 * same name are answered oldest first, and replaced ones still wait for their answer. A search
 * started with a context skips the opening requests, while one started without it begins by
 * looking for places.
 */
import type { LocationLists, LocationResult } from '../LocationResult';
import { soho } from '../testing/soho';
import { startLocationSearch } from '../testing/startLocationSearch';
import { getLocationSearchFlags } from '../useLocationSearchFlags';
import type { LocationSearchEvent } from './locationSearchSetup';

type Started = ReturnType<typeof startLocationSearch>;

/**
 * Long enough for the pause after typing to pass, as the tests expect the request to be waiting
 * afterwards. It needs real timers.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 5));
const context = ({ search }: Started) => search.getSnapshot().context;
/**
 * Gives the names of the flags that are set, in the order of the flags object. Comparing the whole
 * list with toEqual also proves that every other flag is off.
 */
const flags = ({ search }: Started) =>
  Object.entries(getLocationSearchFlags(search.getSnapshot())).flatMap(([name, isSet]) => (isSet ? [name] : []));

/**
 * The copies of soho differ in their ids and slugs, so a test can tell which one was opened.
 */
const lobby: LocationResult = { ...soho, id: '2', restaurantSlug: 'lobby', isOutpost: true };
/**
 * Has an address id, so it counts as saved and opens without the address form.
 */
const home: LocationResult = { ...soho, id: 'place', isDelivery: true, addressId: 'a1' };
const find = (...pickup: LocationResult[]): LocationLists => ({ pickup, outpost: [] });
const here = { latitude: 40.7, longitude: -74 };
/**
 * Both corners are the same point. The tests only need an area they can recognize again.
 */
const searchArea = { topLeft: here, bottomRight: here };
const place = { description: 'Brooklyn, NY', lat: 40.6, lng: -73.9, types: ['locality'] };

describe('opens', () => {
  it.each([
    ['a guest, who is never asked for orders', false, 'getNearbyLocationsActor'],
    ['a customer', true, 'getRecentAndNearbyLocationsActor'],
  ] as const)('with the places near %s', async (_, isSignedIn, actor) => {
    const started = startLocationSearch({ isSignedIn });
    expect(started.getWaiting()).toEqual([actor]);
    // The type stays open until the places have arrived, and only then becomes "pickup".
    expect(context(started).locationSearchType).toBeUndefined();
    // The list is already rendered while it loads. The answer only takes the loading flag away.
    expect(flags(started)).toEqual(['isLoadingRecentAndNearbyLocations', 'shouldRenderRecentAndNearbyLocations']);

    await started.answer(actor, { currentPosition: here, nearbyLocations: find(soho) });
    expect(flags(started)).toEqual(['shouldRenderRecentAndNearbyLocations']);
    expect(context(started)).toMatchObject({ locationSearchType: 'pickup', currentPosition: here });
    expect(started.actions).toEqual(['onUserLocationChanged']);
  });

  it('with an invitation to search when the customer doesn’t share their location', async () => {
    // The answer below holds neither a position nor places. Nothing is rendered then, and the type
    // that was asked for isn't replaced by "pickup".
    const started = startLocationSearch({ input: { locationSearchType: 'outpost' } });
    await started.answer('getNearbyLocationsActor', { nearbyLocations: find() });
    expect(flags(started)).toEqual([]);
    expect(context(started)).toMatchObject({ locationSearchType: 'outpost' });
  });

  it('without waiting forever for an answer about the location', async () => {
    // The timers have to be faked before the search starts, or its time limit would run on the
    // real clock and advancing by 4000 ms wouldn't reach it.
    jest.useFakeTimers();
    const started = startLocationSearch({ isSignedIn: true });
    jest.advanceTimersByTime(4000);
    jest.useRealTimers();
    expect(flags(started)).toEqual([]);
    // Once the wait is over, the recent places are requested on their own, as they don't depend on
    // the position.
    await started.answer('getRecentLocationsActor', [home]);
    expect(flags(started)).toEqual(['shouldRenderRecentAndNearbyLocations']);
    // The request that took too long isn't dropped. When it does answer, its nearby places are
    // still added.
    await started.answer('getRecentAndNearbyLocationsActor', { nearbyLocations: find(soho), recentLocations: [home] });
    expect(context(started)).toMatchObject({ nearbyLocations: find(soho), locationSearchType: 'pickup' });
  });

  it('with the default address as soon as the customer chooses delivery', async () => {
    // No delivery location is known yet, which is why the switch starts a lookup right away.
    const started = startLocationSearch({ context: { locationSearchType: 'pickup' } });
    started.search.send({ type: 'SET_LOCATION_SEARCH_TYPE_DELIVERY' });
    expect(context(started).locationSearchType).toBe('delivery');
    expect(started.actions).toEqual(['onLocationTypeChangeEvent']);
    expect(started.getWaiting()).toEqual(['getDefaultDeliveryLocationActor']);
  });

  it('with the default address for a delivery', async () => {
    const started = startLocationSearch({ input: { locationSearchType: 'delivery' } });
    expect(flags(started)).toContain('isLoadingLocations');
    await started.answer('getDefaultDeliveryLocationActor', home);
    expect(context(started).deliveryLocation).toBe(home);
  });
});

describe('the text for restaurants', () => {
  // Sends the texts without a pause between them and waits once at the end, like a customer who
  // types quickly.
  const type = async (started: Started, ...texts: string[]) => {
    for (const searchString of texts) started.search.send({ type: 'SEARCH_FOR_PREDICTIONS', searchString });
    await settle();
  };

  it('is searched when the customer pauses, and only the newest answer counts', async () => {
    const started = startLocationSearch({ context: {} });
    await type(started, 'bro', 'broo');
    // Two texts, but a single request, because no pause followed the first.
    expect(started.getWaiting()).toEqual(['getPredictionsAndRestaurantsActor']);
    await type(started, 'brook');
    // This answers the request for "broo", which "brook" has replaced in the meantime, so the
    // suggestions stay empty.
    await started.answer('getPredictionsAndRestaurantsActor', { predictions: ['old'], locations: find() });
    expect(context(started).predictions).toEqual([]);

    const asked = await started.answer('getPredictionsAndRestaurantsActor', {
      predictions: ['new'],
      locations: find(soho),
    });
    expect(asked).toMatchObject({ predictionsSearchQuery: 'brook' });
    expect(context(started)).toMatchObject({ predictions: ['new'], predictionLocations: find(soho) });

    // Two characters are too few for a request. They also clear what was found before, and
    // predictionLocations becomes undefined, not a pair of empty lists.
    await type(started, 'br');
    expect(started.getWaiting()).toEqual([]);
    expect(context(started)).toMatchObject({ predictions: [], predictionLocations: undefined });

    await type(started, 'brooklyn');
    await started.fail('getPredictionsAndRestaurantsActor');
    expect(flags(started)).toEqual(['hasFailedToLoadPredictions', 'isUsingSearchField']);
  });

  it('leads to a place, around which restaurants are searched', async () => {
    // The text, its restaurants and the selected area are set beforehand so that the end of the
    // test can show that selecting a place clears all three.
    const started = startLocationSearch({
      context: { predictionsSearchQuery: 'brook', predictionLocations: find(soho), selectedSearchArea: searchArea },
    });
    const event = { type: 'SELECT_PREDICTION', placeId: 'p1' } as const;
    started.search.send(event);
    // Loading already covers the lookup of the position, before any restaurants are requested.
    expect(flags(started)).toEqual(['isLoadingLocations', 'isUsingSearchField']);
    // These bounds reach only 0.01 degrees from the place. The base location below ends up with a
    // northeast corner at 40.88825, which is 0.28825 degrees north of 40.6, so bounds this small
    // are widened before the search.
    const bounds = { southwest: { lat: 40.59, lng: -73.91 }, northeast: { lat: 40.61, lng: -73.89 } };
    // The answer helper resolves to the input of the request, which shows here that the event is
    // handed over whole.
    expect(await started.answer('selectPredictionActor', { ...place, bounds })).toMatchObject({ event });
    await started.answer('searchByGeoActor', find(soho));
    expect(context(started)).toMatchObject({
      locations: find(soho),
      baseLocation: { name: 'Brooklyn, NY', latitude: 40.6, bounds: { northeast: { lat: 40.88825 } } },
      predictionsSearchQuery: '',
      predictionLocations: undefined,
      selectedSearchArea: undefined,
    });
  });

  it('keeps the last place when the position of the next one is unknown', async () => {
    // An earlier search with a result. Both parts have to survive, because without a position
    // there is nothing to search around.
    const baseLocation = { name: 'Queens', types: [], ...here };
    const started = startLocationSearch({ context: { baseLocation, locations: find(soho) } });
    started.search.send({ type: 'SELECT_PREDICTION', placeId: 'p1' });
    await started.fail('selectPredictionActor');
    expect(context(started)).toMatchObject({ baseLocation, locations: find(soho) });
    expect(started.actions).toEqual(['onSearchPredictionsAndRestaurantsError']);
    expect(flags(started)).toEqual(['isUsingSearchField']);
  });
});

it.each([
  ['the places nearby', undefined, 'getNearbyLocationsActor'],
  ['a typed place', { type: 'SEARCH_FOR_PREDICTIONS', searchString: 'brook' }, 'getPredictionsAndRestaurantsActor'],
  ['a typed address', { type: 'SET_DELIVERY_SEARCH_STRING', searchString: '48 Pe' }, 'searchDeliveryAddressesActor'],
] as const)('asks once more for %s when it has no answer', async (_, event, actor) => {
  // Without an event the search opens as usual and the opening request is the one that fails. With
  // an event the opening is skipped, so only the typed text has a request waiting.
  const started = startLocationSearch(event && { context: {} });
  // The wait leaves time for a request that only starts after a pause. Without it, an empty list
  // could merely mean that the request hadn't started yet.
  const tryAgain = async () => {
    started.search.send({ type: 'TRY_AGAIN' });
    await settle();
    return started.getWaiting();
  };
  if (event) started.search.send(event);
  await settle();
  await started.fail(actor);
  // Trying again repeats the request that failed. Once it has been answered, the same event starts
  // nothing.
  expect(await tryAgain()).toEqual([actor]);
  await started.answer(actor, event ? [] : { nearbyLocations: find(soho) });
  expect(await tryAgain()).toEqual([]);
});

it('looks around a customer once more who had nothing near', async () => {
  const started = startLocationSearch();
  // This request succeeds but finds nothing. That is reason enough to allow another try, which
  // ends as soon as there is a place nearby.
  await started.answer('getNearbyLocationsActor', { currentPosition: here, nearbyLocations: find() });
  started.search.send({ type: 'TRY_AGAIN' });
  await started.answer('getNearbyLocationsActor', { currentPosition: here, nearbyLocations: find(soho) });
  started.search.send({ type: 'TRY_AGAIN' });
  expect(started.getWaiting()).toEqual([]);
  expect(context(started).nearbyLocations).toEqual(find(soho));
});

it('keeps the recent places in view while it looks around once more', async () => {
  const started = startLocationSearch({ isSignedIn: true });
  expect(flags(started)).toContain('isLoadingRecentAndNearbyLocations');
  // There is something to show, but nothing near. The second look requests both lists again, and
  // the loading flag stays off so that the recent places aren't replaced by a loading state.
  const found = { currentPosition: here, recentLocations: [soho], nearbyLocations: find() };
  await started.answer('getRecentAndNearbyLocationsActor', found);
  started.search.send({ type: 'TRY_AGAIN' });
  expect(started.getWaiting()).toEqual(['getRecentAndNearbyLocationsActor']);
  expect(flags(started)).toEqual(['shouldRenderRecentAndNearbyLocations']);
});

it('still shows one search, not half of the next, when that fails', async () => {
  // The state of a finished search: its place, its area and its restaurants belong together and
  // may only change together.
  const shown = { baseLocation: { name: 'Queens', types: [], ...here }, selectedSearchArea: searchArea };
  const started = startLocationSearch({ context: { ...shown, locations: find(soho) } });
  started.search.send({ type: 'SELECT_PREDICTION', placeId: 'p1' });
  await started.answer('selectPredictionActor', place);
  // The position of Brooklyn is known by now, but its restaurants aren't. Had the base location
  // moved already, the title would say Brooklyn above the results for Queens.
  await started.fail('searchByGeoActor');
  // Moving the map only prepares an area. It becomes the selected one when its search succeeds, so
  // after the failure below the earlier area still stands.
  started.search.send({
    type: 'SET_SEARCH_AREA',
    searchArea: { topLeft: here, bottomRight: { latitude: 0, longitude: 0 } },
  });
  started.search.send({ type: 'SEARCH_BY_AREA' });
  await started.fail('searchByAreaActor');
  expect(context(started)).toMatchObject({ ...shown, locations: find(soho) });
});

it('shows the results of the newest search, whichever answer comes last', async () => {
  const started = startLocationSearch({ context: { searchArea } });
  started.search.send({ type: 'SEARCH_BY_AREA' });
  started.search.send({ type: 'SEARCH_BY_CURRENT_POSITION' });
  await started.answer('getCurrentPositionActor', here);
  started.search.send({ type: 'SELECT_PREDICTION', placeId: 'p1' });
  await started.answer('selectPredictionActor', place);
  started.search.send({ type: 'SEARCH_BY_AREA' });
  // In order: the first area, the area around the customer, the place, and the area again.
  // Starting a search doesn't remove the earlier requests, so all four still get an answer.
  expect(started.getWaiting()).toEqual([
    'searchByAreaActor',
    'searchByAreaActor',
    'searchByGeoActor',
    'searchByAreaActor',
  ]);
  // These three belong to searches that were replaced. They do bring restaurants, and still none
  // may appear.
  await started.answer('searchByAreaActor', find(soho));
  await started.answer('searchByAreaActor', find(soho));
  await started.answer('searchByGeoActor', find(soho));
  expect(context(started).locations).toBeUndefined();
  await started.answer('searchByAreaActor', find(lobby));
  expect(context(started).locations).toEqual(find(lobby));
  // Two area searches were sent but only one is reported, and after the change of position. So the
  // report comes with the answer that counts, not with the event.
  expect(started.actions).toEqual(['onCurrentPositionChanged', 'onSearchByAreaEvent']);
});

it('searches around the customer, and tells them when their position cannot be found', async () => {
  // The recent places give the search something to return to when the position can't be found.
  const started = startLocationSearch({ context: { searchArea, recentLocations: [soho] } });
  started.search.send({ type: 'SEARCH_BY_CURRENT_POSITION' });
  await started.fail('getCurrentPositionActor');
  expect(flags(started)).toEqual(['shouldRenderRecentAndNearbyLocations']);
  started.search.send({ type: 'SEARCH_BY_CURRENT_POSITION' });
  await started.answer('getCurrentPositionActor', here);
  const asked = await started.answer('searchByAreaActor', find());
  // The area reaches 0.05765 degrees north of the customer's 40.7. By default closeTo allows a
  // difference below 0.005, enough for rounding but not enough to confuse the edge with the
  // customer's own position.
  expect(asked).toMatchObject({ context: { searchArea: { topLeft: { latitude: expect.closeTo(40.75765) } } } });
  // The area around the customer is only part of the request. The context keeps the searchArea
  // that was there before.
  expect(context(started)).toMatchObject({ searchArea, locations: find(), currentPosition: here });
  expect(started.actions).toEqual(['onSearchByCurrentPositionError', 'onCurrentPositionChanged']);

  started.search.send({ type: 'SHOW_RECENT_AND_NEARBY_LOCATIONS' });
  // The position has only now become known.
  expect(started.getWaiting()).toEqual(['getNearbyLocationsActor']);
});

describe('opening', () => {
  // Each place sits in a different list, so the tests cover finding one among the pickup
  // restaurants, the outposts and the recent addresses.
  const inContext = { locations: { pickup: [soho], outpost: [lobby] }, recentLocations: [home] };

  // The list in which the restaurant is found decides which check runs. The last column holds all
  // the actions expected by the end.
  it.each([
    ['soho', false, 'checkIfShouldShowPickupLocationWarningActor', ['onNavigateToLocationEvent', 'navigateToLocation']],
    [
      'lobby',
      true,
      'checkIfShouldShowOutpostLocationWarningActor',
      ['onLocationWarningConfirmEvent', 'navigateToLocation'],
    ],
  ] as const)('%s shows its warning first: %s', async (restaurantSlug, hasWarning, actor, actions) => {
    const started = startLocationSearch({ context: inContext });
    const open = () => started.search.send({ type: 'NAVIGATE_TO_LOCATION', restaurantSlug, entryPoint: 'card' });
    open();
    await started.answer(actor, hasWarning);
    if (hasWarning) {
      expect(flags(started)).toEqual(['shouldShowLocationWarning']);
      // Cancelling leaves no flag and no action behind. The next attempt runs the check again and
      // shows the warning again, so a cancelled warning isn't remembered as seen.
      started.search.send({ type: 'LOCATION_WARNING_CANCEL' });
      expect([flags(started), started.actions]).toEqual([[], []]);
      open();
      await started.answer(actor, true);
      started.search.send({ type: 'LOCATION_WARNING_CONFIRM' });
    }
    // An opening is reported once: as a confirmed warning or as a plain navigation, never as both.
    expect(started.actions).toEqual(actions);
    expect(context(started)).toMatchObject({ activeLocation: { restaurantSlug }, entryPoint: 'card' });
  });

  it('does nothing for a restaurant that is no longer listed', () => {
    const started = startLocationSearch({ context: inContext });
    // An unknown slug or address id doesn't even start the check for a warning.
    started.search.send({ type: 'NAVIGATE_TO_LOCATION', restaurantSlug: 'gone' });
    started.search.send({ type: 'NAVIGATE_TO_RECENT_DELIVERY_LOCATION', addressId: 'gone' });
    expect([started.getWaiting(), started.actions]).toEqual([[], []]);
  });

  it('a recent address replaces one that is still being looked up', async () => {
    const started = startLocationSearch({ context: inContext });
    started.search.send({ type: 'SET_DELIVERY_PREDICTION_PLACE_ID', placeId: 'p1' });
    // The address is already in the context, so this opens without a request. The lookup for p1
    // still gets its answer below, which must not replace a1 with a2.
    started.search.send({ type: 'NAVIGATE_TO_RECENT_DELIVERY_LOCATION', addressId: 'a1' });
    await started.answer('searchByDeliveryLocationPlaceIdActor', { ...home, addressId: 'a2' });
    expect(context(started).deliveryLocation).toBe(home);
    expect(started.actions).toEqual(['onNavigateToDeliveryLocationEvent', 'navigateToDeliveryLocation']);
  });
});

describe('a delivery address', () => {
  // The content doesn't matter, as the lookup is answered by hand. The cast only satisfies the
  // event's type.
  const addressDetails = {} as Extract<
    LocationSearchEvent,
    { type: 'SET_DELIVERY_CUSTOMER_ADDRESS' }
  >['addressDetails'];

  it('is the one that was chosen last, or none while the customer types another', async () => {
    const started = startLocationSearch({ context: { locationSearchType: 'delivery' } });
    const { search } = started;
    search.send({ type: 'SET_DELIVERY_PREDICTION_PLACE_ID', placeId: 'p1' });
    search.send({ type: 'SET_DELIVERY_CUSTOMER_ADDRESS', addressDetails });
    // The older lookup answers first. Its result is dropped, because the saved address was chosen
    // after it.
    expect(await started.answer('searchByDeliveryLocationPlaceIdActor', soho)).toMatchObject({ googlePlaceId: 'p1' });
    expect(context(started).deliveryLocation).toBeUndefined();
    await started.answer('searchByDeliveryLocationPlaceIdActor', home);
    expect(context(started).deliveryLocation).toBe(home);

    // Typing removes the chosen address at once, so the customer can't go on with one that no
    // longer fits the text. Both texts get a request of their own, and only the answer for the
    // second is kept.
    search.send({ type: 'SET_DELIVERY_SEARCH_STRING', searchString: '48 ' });
    search.send({ type: 'SET_DELIVERY_SEARCH_STRING', searchString: '48 P' });
    expect(flags(started)).toEqual(['isLoadingPredictions']);
    await started.answer('searchDeliveryAddressesActor', ['old']);
    await started.answer('searchDeliveryAddressesActor', ['new']);
    expect(context(started)).toMatchObject({ deliveryLocation: undefined, deliveryAddressPredictions: ['new'] });

    search.send({ type: 'SET_DELIVERY_SEARCH_STRING', searchString: '48 Pe' });
    await started.fail('searchDeliveryAddressesActor');
    expect(flags(started)).toEqual(['hasFailedToLoadPredictions']);
    // The suggestions for the previous text are gone too, as they would not match what the
    // customer typed last.
    expect(context(started).deliveryAddressPredictions).toEqual([]);

    // The text that the customer types isn't replaced by the default address.
    search.send({ type: 'SET_LOCATION_SEARCH_TYPE_DELIVERY' });
    expect(started.getWaiting()).toEqual([]);
  });

  it('is saved once before its menu opens, with the new id', async () => {
    const started = startLocationSearch({ context: { deliveryLocation: { ...home, addressId: '' } } });
    const address = { ...home, addressId: '', name: 'home' };
    const submit = () => started.search.send({ type: 'SUBMIT_DELIVERY_ADDRESS_FORM', address });
    started.search.send({ type: 'NAVIGATE_TO_DELIVERY_LOCATION', entryPoint: 'pin' });
    // Navigation stops at the form. Nothing is reported or opened until the save has given an id.
    expect(flags(started)).toEqual(['shouldRenderDeliveryAddressForm']);

    // While a save is running, neither a second submit nor a cancel has an effect. Otherwise the
    // address could be saved twice, or the form could close over a save that still goes on.
    submit();
    submit();
    started.search.send({ type: 'CANCEL_DELIVERY_ADDRESS_FORM' });
    expect(started.getWaiting()).toEqual(['addNewDeliveryAddressActor']);
    await started.fail('addNewDeliveryAddressActor');
    expect(flags(started)).toEqual(['shouldRenderDeliveryAddressForm']);
    // The very object from the form is kept after the failure, so the customer's changes, such as
    // the name, are still there for the next attempt.
    expect(context(started).deliveryLocation).toBe(address);

    submit();
    await started.answer('addNewDeliveryAddressActor', 'a9');
    // The new id is put into a copy of the submitted address, hence toEqual and not toBe.
    expect(context(started).deliveryLocation).toEqual({ ...address, addressId: 'a9' });
    expect(flags(started)).toEqual([]);
    // The first entry comes from the failed save. The other two follow only after the second one
    // succeeded.
    expect(started.actions).toEqual([
      'onAddDeliveryAddressIdError',
      'onNavigateToDeliveryLocationEvent',
      'navigateToDeliveryLocation',
    ]);
  });
});
