import { useLocationSearchFlags } from '@/domain/locations/useLocationSearchFlags';
import { useResponsive } from '@/plinth/theme';

import { LocationSearchResults } from '../outcome/LocationSearchResults';
import type { OutcomeProps } from '../outcome/OutcomeProps';
import { LocationResultsListsContainer } from '../results/LocationResultsListsContainer';
import { LocationResultsListsV2 } from '../results/LocationResultsListsV2';

/** Where the customer has ordered and what is near, until they search. */
export function LocationSearchLists({ withSafeAreaInsets, ...props }: OutcomeProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const { shouldRenderRecentAndNearbyLocations } = useLocationSearchFlags(props);
  if (!shouldRenderRecentAndNearbyLocations) {
    return <LocationSearchResults {...props} withSafeAreaInsets={withSafeAreaInsets} />;
  }
  return (
    <LocationResultsListsContainer>
      {isXS ? (
        <LocationResultsListsV2.XS {...props} variation="recent-and-nearby" isExpandedByDefault />
      ) : (
        <LocationResultsListsV2.SM {...props} variation="recent-and-nearby" />
      )}
    </LocationResultsListsContainer>
  );
}
