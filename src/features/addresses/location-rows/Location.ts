import { LocationSearchAddress } from './LocationSearchAddress';
import { LocationSearchPredictionAddressesList } from './LocationSearchPredictionAddressesList';

/** Delivery addresses as the location search shows them. */
export const Location = {
  SearchAddress: LocationSearchAddress,
  SearchPredictionAddressesList: LocationSearchPredictionAddressesList,
};
