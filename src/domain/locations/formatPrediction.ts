import { slugify } from '@/common/text/slugify';
import type { GooglePrediction } from '@/services/places/fetchPredictions';

import type { PlacePrediction } from './machine/LocationSearchContext';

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
