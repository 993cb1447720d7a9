import { getEnvVars } from '@/common/settings/getEnvVars';
import { getSubstringsByPositions } from '@/plinth/links/getSubstringsByPositions';
import { fetchPredictions } from '@/services/places/fetchPredictions';

import { fetchGooglePlacesAddress } from '../fetchGooglePlacesAddress';
import type { AddressSuggestion } from './AddressSuggestion';
import { getShortDescription } from './getShortDescription';

export async function findGoogleAddresses(input: string): Promise<AddressSuggestion[]> {
  const apiKey = getEnvVars().GOOGLE_API_KEY;
  const { predictions } = await fetchPredictions({ input, apiKey });
  // What has no place can't be looked up.
  return predictions
    .filter(({ place_id }) => place_id)
    .map((prediction) => {
      const placeId = prediction.place_id;
      const text = getShortDescription(prediction);
      return {
        id: placeId,
        text,
        highlights: getSubstringsByPositions(text, prediction.matched_substrings),
        getAddress: () => fetchGooglePlacesAddress({ placeId, apiKey }),
      };
    });
}
