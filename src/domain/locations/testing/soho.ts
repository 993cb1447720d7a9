import type { LocationResult } from '../LocationResult';

/** A restaurant from a search's results. */
export const soho: LocationResult = {
  id: '1',
  name: 'Soho',
  address: '1 Main St',
  restaurantId: '1',
  restaurantSlug: 'soho',
  restaurantName: 'Soho',
};
