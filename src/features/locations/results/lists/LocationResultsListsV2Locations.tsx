import { useSelector } from '@xstate/react';
import { StyleSheet, View } from 'react-native';

import { usePredictions } from '@/domain/locations/usePredictions';
import { theme, useResponsive } from '@/plinth/theme';

import { LocationSearchPredictionsList } from '../../predictions/LocationSearchPredictionsList';
import { LocationResultCardLoading } from '../card/LocationResultCardLoading';
import { GROUP_HEADER_HEIGHT } from './GROUP_HEADER_HEIGHT';
import type { LocationResultsListsProps } from './LocationResultsListsProps';
import { LocationResultsListsV2Cards } from './LocationResultsListsV2Cards';
import { useIsLoadingList } from './useIsLoadingList';

interface LocationResultsListsV2LocationsProps extends LocationResultsListsProps {
  /** Adds a button that leads to the map. */
  onViewMapPress?: () => void;
}

/** The cards, unless they are still loading or the customer is being offered what they may search for. */
export function LocationResultsListsV2Locations({ onViewMapPress, ...props }: LocationResultsListsV2LocationsProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const isLoading = useIsLoadingList(props);
  const { shouldRenderPredictions } = usePredictions(props);
  const channel = useSelector(props.locationSearchActorRef, ({ context }) => context.locationSearchType);
  if (isLoading) {
    return (
      <View style={[styles.loading, isXS && styles.belowHeader]}>
        {Array.from({ length: channel === 'delivery' ? 1 : 5 }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: placeholders have nothing but their place
          <LocationResultCardLoading key={index} />
        ))}
      </View>
    );
  }
  if (shouldRenderPredictions) return <LocationSearchPredictionsList {...props} />;
  // Each channel has a list of its own, which begins at its top.
  return <LocationResultsListsV2Cards key={channel} {...props} onViewMapPress={onViewMapPress} />;
}

const styles = StyleSheet.create({
  loading: { padding: theme.spacing[4] },
  // Where the cards will be, below the button to the map.
  belowHeader: { paddingTop: theme.spacing[4] + GROUP_HEADER_HEIGHT },
});
