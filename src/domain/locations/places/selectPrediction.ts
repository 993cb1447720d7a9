import { getEnvVars } from '@/common/settings/getEnvVars';
import { slugify } from '@/common/text/slugify';
import { fetchGeoData } from '@/services/places/fetchGeoData';

import type { PlacePrediction } from '../machine/LocationSearchContext';
import type { Bounds } from '../Position';
import type { SelectedPlace } from '../SelectedPlace';

interface Choice {
  predictions: readonly PlacePrediction[];
  event: { placeId: string; shouldUseRadar?: boolean };
}

function selectRadarPrediction({ predictions, event: { placeId } }: Choice): SelectedPlace | undefined {
  const place = predictions.find(
    (prediction) => 'formattedAddress' in prediction && slugify(prediction.formattedAddress) === placeId,
  );
  if (!place || !('formattedAddress' in place)) return undefined;
  const { formattedAddress, latitude, longitude, layer } = place;
  return { description: formattedAddress, lat: latitude, lng: longitude, types: layer?.split(',') ?? [] };
}

/** Answers may lack a corner, or a number of one. */
function checkIfWhole({ southwest, northeast }: Partial<Bounds> = {}): boolean {
  return [southwest?.lat, southwest?.lng, northeast?.lat, northeast?.lng].every(Number.isFinite);
}

async function selectGooglePrediction({ predictions, event: { placeId } }: Choice): Promise<SelectedPlace | undefined> {
  const place = predictions.find((prediction) => 'place_id' in prediction && prediction.place_id === placeId);
  if (!place || !('place_id' in place)) return undefined;
  const { results } = await fetchGeoData({ placeId, apiKey: getEnvVars().GOOGLE_API_KEY });
  const { geometry, types = [] } = results[0] ?? {};
  if (!geometry?.location) throw new Error('The place has no position');
  return {
    description: place.description,
    ...geometry.location,
    types,
    ...(checkIfWhole(geometry.bounds) && { bounds: geometry.bounds }),
  };
}

/**
 * The place that a suggestion stands for; nothing when it isn't among the suggestions any more. Fails when nobody
 * knows where the place is: there would be nothing to search around.
 */
export async function selectPrediction(choice: Choice): Promise<SelectedPlace | undefined> {
  return choice.event.shouldUseRadar ? selectRadarPrediction(choice) : selectGooglePrediction(choice);
}
