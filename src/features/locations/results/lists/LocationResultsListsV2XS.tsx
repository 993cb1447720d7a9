import { useSelector } from '@xstate/react';
import { useEffect, useState } from 'react';

import { useLocationSearchFlags } from '@/domain/locations/useLocationSearchFlags';
import { usePredictions } from '@/domain/locations/usePredictions';

import type { LocationResultsListsProps } from './LocationResultsListsProps';
import { LocationResultsListsV2Collapsed } from './LocationResultsListsV2Collapsed';
import { LocationResultsListsV2Expanded } from './LocationResultsListsV2Expanded';
import { useListedLocations } from './useListedLocations';

interface LocationResultsListsV2XSProps extends LocationResultsListsProps {
  isExpandedByDefault?: boolean;
  /** Keeps the collapsed card clear of the system's bar. */
  withSafeAreaInsets?: boolean;
}

/** On a phone the list hides the map, or is down to one card at its bottom. */
export function LocationResultsListsV2XS({
  isExpandedByDefault = false,
  withSafeAreaInsets = false,
  ...props
}: LocationResultsListsV2XSProps) {
  const { isUsingSearchField } = useLocationSearchFlags(props);
  const { shouldRenderPredictions } = usePredictions(props);
  const [isExpanded, setIsExpanded] = useState(isExpandedByDefault || isUsingSearchField);
  const { recent, found } = useListedLocations(props.locationSearchActorRef, props.variation);
  const focusedId = useSelector(props.locationSearchActorRef, ({ context }) => context.focusedLocationId);
  const isDelivery = useSelector(
    props.locationSearchActorRef,
    ({ context }) => context.locationSearchType === 'delivery',
  );

  useEffect(() => {
    if (isUsingSearchField) setIsExpanded(true);
  }, [isUsingSearchField]);

  // Suggestions have no place in the collapsed list, also when the customer goes on typing there.
  if (isExpanded || shouldRenderPredictions) {
    return <LocationResultsListsV2Expanded {...props} onCollapse={() => setIsExpanded(false)} />;
  }
  const locations = [...recent, ...found];
  return (
    <LocationResultsListsV2Collapsed
      {...props}
      withSafeAreaInsets={withSafeAreaInsets}
      focusedLocation={locations.find(({ id }) => id === focusedId) ?? locations[0]}
      canBeExpanded={locations.length > 1 && !isDelivery}
      onExpand={() => setIsExpanded(true)}
    />
  );
}
