/*
 * Renders the predicted restaurants as cards and opens the one that is pressed. One hook supplies
 * the locations, another a lookup for each card's fee disclosure, and a third the navigation.
 */
import type { LocationResult } from '@/domain/locations/LocationResult';
import { useLocationSearchHelpers } from '@/domain/locations/useLocationSearchHelpers';
import { usePredictions } from '@/domain/locations/usePredictions';
import { useTelemetry } from '@/domain/telemetry/useTelemetry';
import { VStack } from '@/plinth/stacks';
import { theme } from '@/plinth/theme';

import { useLocationResultsFeeDisclosure } from '../results/card/useLocationResultsFeeDisclosure';
import { LocationGroupCard } from './LocationGroupCard';
import type { PredictionsProps } from './PredictionsProps';

/** The restaurants or outposts that bear a typed name: a press opens one. */
export function PredictedRestaurants(props: PredictionsProps) {
  const { track } = useTelemetry();
  const { predictionLocations, isFetchingPredictions } = usePredictions(props);
  const { navigateToSelectedLocation } = useLocationSearchHelpers(props);
  // Called once for the whole list: a hook may not run inside the map, but the function it returns
  // may.
  const getFeeDisclosure = useLocationResultsFeeDisclosure();

  const open = (location: LocationResult) => {
    track('location.search_prediction.location-press', { restaurantName: location.restaurantName });
    navigateToSelectedLocation(location);
  };
  // While a fetch runs, each card still in the list is shown as loading. The spread comes first,
  // so that the props set per location win over it.
  return (
    <VStack gap={theme.spacing[1]} hasDivider dividerColor={theme.colors.LIGHT}>
      {predictionLocations.map((location) => (
        <LocationGroupCard
          key={location.id}
          {...props}
          location={location}
          feeDisclosure={getFeeDisclosure(location)}
          isLoading={isFetchingPredictions}
          onPress={open}
        />
      ))}
    </VStack>
  );
}
