import type { GooglePrediction } from '@/services/places/fetchPredictions';

import type { DeliveryAddress } from './DeliveryAddress';

/** A suggested delivery address. Radar's suggestions bring the address itself, Google's only lead to it. */
export interface DeliveryAddressPrediction extends Partial<DeliveryAddress> {
  id: string;
  /** What the customer calls the address, when it is a saved one. */
  name: string;
  /** In one line, without the country. */
  address: string;
  matchedSubstrings?: GooglePrediction['matched_substrings'];
  /** In one line, whole. */
  description?: string;
}
