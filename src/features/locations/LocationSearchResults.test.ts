import { chooseDeliveryOutcome, chooseLocationsOutcome } from './LocationSearchResults';

const atRest = {
  text: '',
  savedAddressesCount: 0,
  predictionsCount: 0,
  isLoadingLocations: false,
  isLoadingPredictions: false,
  hasFailedToLoadPredictions: false,
};
const served = { zipCode: '10014', restaurantSlug: 'hudson-square' };

it.each([
  ['a guest who has typed nothing', {}, 'start'],
  ['a customer with two characters', { text: '48', savedAddressesCount: 4, predictionsCount: 5 }, 'saved-addresses'],
  ['a customer with three characters', { text: '48 ', savedAddressesCount: 4, predictionsCount: 5 }, 'predictions'],
  ['suggestions that are replaced', { text: '48 P', predictionsCount: 5, isLoadingPredictions: true }, 'predictions'],
  ['the first suggestions on their way', { text: '48 ', isLoadingPredictions: true }, 'results'],
  ['a search that failed', { text: '48 ', hasFailedToLoadPredictions: true }, 'results'],
  ['an unknown address', { text: '48 ' }, 'no-predictions'],
  ['an address being looked up', { text: '48 ', predictionsCount: 5, isLoadingLocations: true }, 'results'],
  ['an address with its restaurant', { savedAddressesCount: 4, deliveryLocation: served }, 'results'],
  ['one without a zip code', { deliveryLocation: { ...served, zipCode: '' } }, 'invalid-address'],
  ['a street without a house', { deliveryLocation: { ...served, isStreetIncomplete: true } }, 'invalid-address'],
  [
    'a house without a number that is saved',
    { deliveryLocation: { ...served, isStreetIncomplete: true, addressId: '2001' } },
    'results',
  ],
  ['one too far away', { deliveryLocation: { zipCode: '11954' } }, 'no-store'],
])('for %s', (_, search, outcome) => {
  expect(chooseDeliveryOutcome({ ...atRest, ...search })).toBe(outcome);
});

type LocationsSearch = Parameters<typeof chooseLocationsOutcome>[0] & { isNearLoading: boolean };

it.each<[string, Partial<LocationsSearch>, string]>([
  ['what is near being looked up', { isNearLoading: true }, 'recent-and-nearby'],
  ['a text that is searched meanwhile', { isNearLoading: true, shouldRenderPredictions: true }, 'suggestions'],
  ['a text whose search failed meanwhile', { isNearLoading: true, hasFailedToLoadPredictions: true }, 'nothing'],
  ['nothing near', {}, 'start-locations'],
  ['restaurants on other channels only', { foundCount: 1 }, 'results'],
  ['an empty area', { foundCount: 0 }, 'no-locations'],
])('for %s', (_, { isNearLoading = false, ...search }, outcome) => {
  const locationsSearch = {
    shouldRenderPredictions: false,
    isLoadingLocations: false,
    isLoadingRecentAndNearbyLocations: isNearLoading,
    shouldRenderRecentAndNearbyLocations: isNearLoading,
    hasFailedToLoadPredictions: false,
    foundCount: undefined,
    ...search,
  };
  expect(chooseLocationsOutcome(locationsSearch)).toBe(outcome);
});
