/*
 * Asks one of two services for suggestions, as the caller's flag decides, and returns that
 * service's own entries unchanged. A failed request isn't retried with the other service but
 * rejects the promise.
 */
import { getEnvVars } from '@/common/settings/getEnvVars';
import { fetchPredictions as fetchGooglePredictions } from '@/services/places/fetchPredictions';
import { fetchRadarPredictions } from '@/services/places/fetchRadarPredictions';
import { PLACES_TYPES } from '@/services/places/PLACES_TYPES';
import { RADAR_LAYERS } from '@/services/places/RADAR_LAYERS';

import type { PlacePrediction } from '../machine/LocationSearchContext';

interface Options {
  /**
   * Selecting a suggestion later needs the same flag, because `selectPrediction` looks only for
   * entries in the chosen service's form.
   */
  shouldUseRadar?: boolean;
  /** Latitude and longitude, joined by a comma. */
  near?: string;
}

/** Towns, neighborhoods and zip codes that a typed text may mean. */
export async function fetchPredictions(
  text: string,
  { shouldUseRadar = false, near }: Options = {},
): Promise<PlacePrediction[]> {
  const { GOOGLE_API_KEY, RADAR_SDK_KEY } = getEnvVars();
  if (shouldUseRadar) {
    const layers = [RADAR_LAYERS.COARSE];
    return (await fetchRadarPredictions({ query: text, apiKey: RADAR_SDK_KEY, layers, near })).addresses;
  }
  // `near` has no effect on this branch.
  const placesTypes = [PLACES_TYPES.REGION];
  return (await fetchGooglePredictions({ input: text, apiKey: GOOGLE_API_KEY, placesTypes })).predictions;
}
