/*
 * Decides whether there is anything to list for the current channel and hands over to the list
 * layout for the screen width. The loading flag and the visible locations come from hooks on the
 * same search actor that the selector reads.
 */
import { useSelector } from '@xstate/react';

import { useLocationSearchFlags } from '@/domain/locations/useLocationSearchFlags';
import { useLocationSearchVisibleLocations } from '@/domain/locations/useLocationSearchVisibleLocations';
import { useResponsive } from '@/plinth/theme';

import { LocationResultsListsV2 } from '../results/LocationResultsListsV2';
import type { OutcomeProps } from './outcomeProps';

interface LocationResultsProps extends OutcomeProps {
  variation?: 'standard' | 'recent-and-nearby';
}

/** The locations found for the current channel, or their placeholders while they are searched. */
export function LocationResults({
  variation = 'standard',
  withSafeAreaInsets = false,
  ...props
}: LocationResultsProps) {
  const { isSM } = useResponsive().minWidth;
  const { isLoadingLocations } = useLocationSearchFlags(props);
  const found = useLocationSearchVisibleLocations(props);
  // Only the list of the current channel counts, and an unset channel is treated like pickup. With
  // 3 pickup locations and 0 outposts, an outpost search gives false.
  const hasResults = useSelector(props.locationSearchActorRef, ({ context }) => {
    if (context.locationSearchType === 'delivery') return context.deliveryLocation !== undefined;
    return Boolean(found?.[context.locationSearchType === 'outpost' ? 'outpost' : 'pickup'].length);
  });

  // Loading alone is enough to go on, since the lists then show placeholders.
  if (!isLoadingLocations && !hasResults) return null;
  if (isSM) return <LocationResultsListsV2.SM {...props} variation={variation} />;
  return <LocationResultsListsV2.XS {...props} variation={variation} withSafeAreaInsets={withSafeAreaInsets} />;
}
