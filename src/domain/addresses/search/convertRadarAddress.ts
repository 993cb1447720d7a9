import type { RadarAddress } from '@/services/places/fetchRadarPredictions';

import { describeStreet } from './describeStreet';
import type { SelectedAddress } from './SelectedAddress';

export function convertRadarAddress(address: RadarAddress): SelectedAddress {
  const { latitude, longitude, formattedAddress, number, street } = address;
  const { city = '', stateCode: state = '', postalCode: zipCode = '', country = '' } = address;
  return { ...describeStreet(number, street), city, state, zipCode, country, latitude, longitude, formattedAddress };
}
