/*
 * Chooses which of the search's stored locations a list shows, from the context's fields and the
 * variation alone, without changing either.
 */
import type { LocationResult } from '@/domain/locations/LocationResult';
import type { LocationSearchContext } from '@/domain/locations/machine/LocationSearchContext';

import type { ResultsVariation } from './ResultsVariation';

type Found = Pick<
  LocationSearchContext,
  'locationSearchType' | 'recentLocations' | 'nearbyLocations' | 'locations' | 'deliveryLocation'
>;

interface ListedLocations {
  /** Of any channel. */
  recent: readonly LocationResult[];
  /** Of the channel: found by the search or, until there is one, near the customer. */
  found: readonly LocationResult[];
}

/**
 * Shared by the empty cases, so that they return the same array each time.
 */
const none: readonly LocationResult[] = [];

export function getListedLocations(
  { locationSearchType, recentLocations, nearbyLocations, locations, deliveryLocation }: Found,
  variation: ResultsVariation,
): ListedLocations {
  const isStandard = variation === 'standard';
  const recent = isStandard ? none : recentLocations;
  if (locationSearchType === 'delivery') {
    return { recent, found: isStandard && deliveryLocation ? [deliveryLocation] : none };
  }
  const lists = isStandard ? locations : nearbyLocations;
  // A type other than 'outpost' reads the pickup list, and lists not yet there give an empty one.
  return { recent, found: lists?.[locationSearchType === 'outpost' ? 'outpost' : 'pickup'] ?? none };
}
