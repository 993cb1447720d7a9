import type { GooglePrediction } from '@/services/places/fetchPredictions';

/** The place in one line. Everybody orders from their own country: its name at the end says nothing. */
export function getShortDescription({
  description,
  terms,
}: Pick<GooglePrediction, 'description'> & { terms: readonly { value: string }[] }): string {
  const country = `, ${terms.at(-1)?.value}`;
  return description.endsWith(country) ? description.slice(0, -country.length) : description;
}
