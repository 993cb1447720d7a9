/** What kind of place to suggest, in Google's words. */
export const PLACES_TYPES = {
  /** Complete street addresses. */
  ADDRESS: 'address',
  /** Towns, neighborhoods, zip codes. */
  REGION: '(regions)',
} as const;

export type PlacesType = (typeof PLACES_TYPES)[keyof typeof PLACES_TYPES];
