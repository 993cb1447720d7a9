import { LocationResultsListsV2SM } from './lists/LocationResultsListsV2SM';
import { LocationResultsListsV2XS } from './lists/LocationResultsListsV2XS';

/** What the search found, for phones and for wider screens. */
export const LocationResultsListsV2 = { XS: LocationResultsListsV2XS, SM: LocationResultsListsV2SM };
