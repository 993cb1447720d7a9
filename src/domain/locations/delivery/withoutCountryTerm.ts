import type { RadarAddress } from '@/services/places/fetchRadarPredictions';

type Address = Pick<RadarAddress, 'formattedAddress' | 'country' | 'countryCode'>;

/** Everybody orders from their own country: its name at the end says nothing. */
export function withoutCountryTerm({ formattedAddress, country, countryCode }: Address): string {
  const term = ['USA', country, countryCode].find((name) => name && formattedAddress.endsWith(` ${name}`));
  return term ? formattedAddress.slice(0, -term.length).replace(/[,\s]+$/, '') : formattedAddress;
}
