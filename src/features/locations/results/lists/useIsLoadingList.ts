/*
 * Picks the loading flag that belongs to the variation: the search's own for 'standard', otherwise
 * that of the recent and nearby locations.
 */
import { useLocationSearchFlags } from '@/domain/locations/useLocationSearchFlags';

import type { LocationResultsListsProps } from './LocationResultsListsProps';

export function useIsLoadingList({ variation, ...props }: LocationResultsListsProps): boolean {
  const { isLoadingLocations, isLoadingRecentAndNearbyLocations } = useLocationSearchFlags(props);
  return variation === 'standard' ? isLoadingLocations : isLoadingRecentAndNearbyLocations;
}
