import { fetchJson, getSandboxUrl } from '@/services/outside/requests';

/** The kinds of places to suggest, by Google's names. */
export const PLACES_TYPES = {
  /** Complete street addresses. */
  ADDRESS: 'address',
  /** Towns, neighborhoods, zip codes. */
  REGION: '(regions)',
} as const;

export type PlacesType = (typeof PLACES_TYPES)[keyof typeof PLACES_TYPES];

interface Answer {
  status: string;
}

/** Google sends refusals with the HTTP status 200, so this status decides. An empty result is a success, too. */
const successes = ['OK', 'ZERO_RESULTS'];

/** Asks Google's maps or, without a key, the sandbox that plays them. */
export async function askGoogle<Result>(
  path: string,
  { key, ...search }: Record<string, string> & { key: string },
): Promise<Result> {
  const url = key ? new URL(`https://maps.googleapis.com/maps/api/${path}`) : getSandboxUrl(`/places/google/${path}`);
  url.search = new URLSearchParams(key ? { ...search, key } : search).toString();
  const answer = await fetchJson<Answer & Result>(url);
  if (!successes.includes(answer.status)) throw new Error(`Google answered with ${answer.status}`);
  return answer;
}
