import { fetchJson, getSandboxUrl } from '@/services/outside/requests';

/** The kinds of places to suggest, by Radar's names. */
export const RADAR_LAYERS = {
  /** Complete street addresses. */
  ADDRESS: 'address',
  /** Towns, neighborhoods, zip codes. */
  COARSE: 'coarse',
} as const;

type RadarLayer = (typeof RADAR_LAYERS)[keyof typeof RADAR_LAYERS];

/** An address in Radar's format. Unknown parts are missing. */
export interface RadarAddress {
  latitude: number;
  longitude: number;
  formattedAddress: string;
  /** The first line of the address. */
  addressLabel?: string;
  number?: string;
  street?: string;
  city?: string;
  stateCode?: string;
  postalCode?: string;
  countryCode?: string;
  country?: string;
  /** Names of layers, joined by commas. */
  layer?: string;
}

interface Search {
  /** The typed text. */
  query: string;
  apiKey?: string;
  layers?: readonly RadarLayer[];
  /** Latitude and longitude, joined by a comma. Places near this point come first. */
  near?: string;
  country?: string;
}

/**
 * Radar's suggestions for a typed text; street addresses, unless other layers are asked for. Without a key, the sandbox
 * plays Radar.
 */
export function fetchRadarPredictions({
  query,
  apiKey,
  layers = [RADAR_LAYERS.ADDRESS],
  near,
  country = 'US',
}: Search): Promise<{ addresses: RadarAddress[] }> {
  const url = apiKey
    ? new URL('https://api.radar.io/v1/search/autocomplete')
    : getSandboxUrl('/places/radar/search/autocomplete');
  url.search = new URLSearchParams({
    query,
    countryCode: country,
    layers: layers.join(','),
    ...(near && { near }),
  }).toString();
  return fetchJson(url, apiKey ? { authorization: apiKey } : undefined);
}
