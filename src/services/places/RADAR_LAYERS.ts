/** What kind of place to suggest, in Radar's words. */
export const RADAR_LAYERS = {
  /** Complete street addresses. */
  ADDRESS: 'address',
  /** Towns, neighborhoods, zip codes. */
  COARSE: 'coarse',
} as const;

export type RadarLayer = (typeof RADAR_LAYERS)[keyof typeof RADAR_LAYERS];
