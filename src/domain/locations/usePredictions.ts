/*
 * Prepares the suggestions of the location search for display and sends the chosen one back to the
 * search. Everything about the search is read from its actor through selectors, so this hook holds
 * no copy that could fall behind. From these values it derives whether the list is loading, filled
 * or known to be empty.
 */
import { useSelector } from '@xstate/react';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';

import type { LocationSearchActorRef, LocationSearchSnapshot } from './machine/locationSearchMachine';
import { formatPrediction } from './predictionTexts';

function checkIfFetching(state: LocationSearchSnapshot): boolean {
  // The steps are nested states, so each check matches a path such as search,
  // searchForPredictions, 'debouncing'.
  const checkStep = (searchForPredictions: 'debouncing' | 'searching' | 'selecting') =>
    state.matches({ search: { searchForPredictions } });
  // While the customer types on, the suggestions for the last text stay. So only the first search shows as loading.
  const isFirst = checkStep('debouncing') && state.context.predictions.length === 0;
  // The number of suggestions matters just while debouncing. With three of them on screen, a pause
  // in typing shows no loading, but the request after it does.
  return isFirst || checkStep('searching') || checkStep('selecting');
}

/** The suggestions for a typed text: places, and restaurants or outposts with a matching name. */
export function usePredictions({ locationSearchActorRef }: { locationSearchActorRef: LocationSearchActorRef }) {
  const isRadarPickupAutocompleteEnabled = useFeatureFlag('dezo-4731-radar-pickup-autocomplete');
  const isSurfaceDistanceForPredictionEnabled = useFeatureFlag(
    'DEZO-4064-surface-prediction-distance-on-location-cards-enabled',
  );
  const isFetchingPredictions = useSelector(locationSearchActorRef, checkIfFetching);
  const predictions = useSelector(locationSearchActorRef, ({ context }) => context.predictions);
  const found = useSelector(locationSearchActorRef, ({ context }) => context.predictionLocations);
  const predictionQuery = useSelector(locationSearchActorRef, ({ context }) => context.predictionsSearchQuery);
  const channel = useSelector(locationSearchActorRef, ({ context }) => context.locationSearchType);

  const formattedPredictions = predictions.map(formatPrediction);
  // Delivery and an unset channel share the pickup list.
  const predictionLocations = found?.[channel === 'outpost' ? 'outpost' : 'pickup'] ?? [];
  const hasPredictions = formattedPredictions.length > 0 || predictionLocations.length > 0;
  // Without the last check, the list would claim to have no matches before the first search has
  // brought a result.
  const hasNoPredictions = !isFetchingPredictions && !hasPredictions && found !== undefined;

  return {
    isRadarPickupAutocompleteEnabled,
    isSurfaceDistanceForPredictionEnabled,
    isFetchingPredictions,
    formattedPredictions,
    predictionLocations,
    predictionQuery,
    hasPredictions,
    hasNoPredictions,
    shouldRenderPredictions: hasPredictions || hasNoPredictions || predictionQuery !== '',
    selectPrediction(placeId: string): void {
      // Delivery never uses Radar here, whatever the flag says.
      const shouldUseRadar = isRadarPickupAutocompleteEnabled && channel !== 'delivery';
      locationSearchActorRef.send({ type: 'SELECT_PREDICTION', placeId, shouldUseRadar });
    },
  };
}
