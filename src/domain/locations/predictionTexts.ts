import { slugify } from '@/common/text/text';
import type { GooglePrediction } from '@/services/places/fetchPredictions';

import type { DeliveryAddress } from './LocationResult';
import type { PlacePrediction } from './machine/LocationSearchContext';

/** A suggested delivery address. Radar's suggestions contain the address; for Google's, it takes another request. */
export interface DeliveryAddressPrediction extends Partial<DeliveryAddress> {
  id: string;
  /** The customer's own name for a saved address. */
  name: string;
  /** The address in one line, without the country. */
  address: string;
  matchedSubstrings?: GooglePrediction['matched_substrings'];
  /** The whole address in one line. */
  description?: string;
}

/** A suggested place, in the form that a list shows. */
export interface FormattedPrediction {
  id: string;
  address: string;
  /** The parts that match the typed text. Only Google gives them. */
  matchedSubstrings?: GooglePrediction['matched_substrings'];
}

export function formatPrediction(prediction: PlacePrediction): FormattedPrediction {
  if ('formattedAddress' in prediction) {
    return { id: slugify(prediction.formattedAddress), address: prediction.formattedAddress };
  }
  const { place_id: id, description: address, matched_substrings: matchedSubstrings } = prediction;
  return { id, address, matchedSubstrings };
}
