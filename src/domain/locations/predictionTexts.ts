import { slugify } from '@/common/text/text';
import type { GooglePrediction } from '@/services/places/fetchPredictions';

import type { DeliveryAddress } from './LocationResult';
import type { PlacePrediction } from './machine/LocationSearchContext';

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

/** A suggested place as a list shows it. */
export interface FormattedPrediction {
  id: string;
  address: string;
  /** Only Google tells what matches the typed text. */
  matchedSubstrings?: GooglePrediction['matched_substrings'];
}

export function formatPrediction(prediction: PlacePrediction): FormattedPrediction {
  if ('formattedAddress' in prediction) {
    return { id: slugify(prediction.formattedAddress), address: prediction.formattedAddress };
  }
  const { place_id: id, description: address, matched_substrings: matchedSubstrings } = prediction;
  return { id, address, matchedSubstrings };
}
