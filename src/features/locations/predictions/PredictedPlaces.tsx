/*
 * Renders the predicted places as divided rows and acts on a press. The list and the function that
 * selects from it come from the same usePredictions call, so a row hands back an id from the list
 * it was drawn from.
 */
import { usePredictions } from '@/domain/locations/usePredictions';
import { useTelemetry } from '@/domain/telemetry/useTelemetry';
import { VStack } from '@/plinth/stacks';
import { theme } from '@/plinth/theme';

import type { LocationSearchViewProps } from '../LocationSearchViewProps';
import { LocationPrediction } from './LocationPrediction';

/** The places that a typed text may mean: a press searches around one. */
export function PredictedPlaces(props: Pick<LocationSearchViewProps, 'locationSearchActorRef'>) {
  const { track } = useTelemetry();
  const { formattedPredictions, selectPrediction } = usePredictions(props);
  return (
    <VStack gap={0} hasDivider dividerColor={theme.colors.LIGHT}>
      {formattedPredictions.map((prediction) => (
        <LocationPrediction
          key={prediction.id}
          prediction={prediction}
          onPress={() => {
            // The event carries the readable address, the selection the id. Tracking runs first,
            // so it doesn't depend on what the selection does.
            track('location.search_prediction.press', { predictionAddress: prediction.address });
            selectPrediction(prediction.id);
          }}
        />
      ))}
    </VStack>
  );
}
