import { LocationResultsListsV2Locations } from './lists/LocationResultsListsV2Locations';
import { LocationResultsListsV2XS } from './lists/LocationResultsListsV2XS';

/** What the search found: over the map on a phone, beside it on wider screens. */
export const LocationResultsListsV2 = { XS: LocationResultsListsV2XS, SM: LocationResultsListsV2Locations };
