import type { RadiusConfig } from './getSearchRadiusByPlaceType';

const usual: RadiusConfig = { SMALLEST: 3, SMALL: 7, MEDIUM: 15, LARGE: 40, XLARGE: 200 };

/** The distances that are configured; what is missing or no number among them is as usual. */
export function getBaseLocationRadiusConfig(configured: object): RadiusConfig {
  const numbers = Object.entries(configured).filter(([, value]) => typeof value === 'number');
  return { ...usual, ...Object.fromEntries(numbers) };
}
