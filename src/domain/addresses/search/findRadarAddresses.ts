import { getEnvVars } from '@/common/settings/getEnvVars';
import { fetchRadarPredictions } from '@/services/places/fetchRadarPredictions';
import { RADAR_LAYERS } from '@/services/places/RADAR_LAYERS';

import type { AddressSuggestion } from './AddressSuggestion';
import { convertRadarAddress } from './convertRadarAddress';

export async function findRadarAddresses(query: string): Promise<AddressSuggestion[]> {
  const apiKey = getEnvVars().RADAR_SDK_KEY;
  const { addresses } = await fetchRadarPredictions({ query, apiKey, layers: [RADAR_LAYERS.ADDRESS] });
  return addresses.map((address) => ({
    id: address.formattedAddress,
    text: address.formattedAddress,
    getAddress: () => convertRadarAddress(address),
  }));
}
