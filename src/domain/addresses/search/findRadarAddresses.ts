import { getEnvVars } from '@/common/settings/getEnvVars';
import { fetchRadarPredictions } from '@/services/places/fetchRadarPredictions';

import type { AddressSuggestion } from './AddressSuggestion';
import { convertRadarAddress } from './convertRadarAddress';

export async function findRadarAddresses(query: string): Promise<AddressSuggestion[]> {
  const apiKey = getEnvVars().RADAR_SDK_KEY;
  const { addresses } = await fetchRadarPredictions({ query, apiKey });
  return addresses.map((address) => ({
    id: address.formattedAddress,
    text: address.formattedAddress,
    getAddress: () => convertRadarAddress(address),
  }));
}
