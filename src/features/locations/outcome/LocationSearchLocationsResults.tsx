/*
 * Picks one view for the search of restaurants and outposts: suggestions, a starting hint, a
 * notice that nothing was found, or the results. The checks run in that order and the first match
 * returns. The hooks before them all read the same search through props.
 */
import { useIntl } from 'react-intl';

import { useLocationSearchFlags } from '@/domain/locations/useLocationSearchFlags';
import { useLocationSearchVisibleLocations } from '@/domain/locations/useLocationSearchVisibleLocations';
import { usePredictions } from '@/domain/locations/usePredictions';
import { IllusEmpty_1, IllusLocation } from '@/plinth/illustrations';

import { LocationResultsListInfoMessage } from '../predictions/LocationResultsListInfoMessage';
import { LocationSearchPredictionsList } from '../predictions/LocationSearchPredictionsList';
import { LocationResultsListsContainer } from '../results/LocationResultsListsContainer';
import { LocationResults } from './LocationResults';
import { messages } from './messages';
import type { OutcomeProps } from './OutcomeProps';

/** What the search for restaurants and outposts has come to. */
export function LocationSearchLocationsResults(props: OutcomeProps) {
  const { formatMessage } = useIntl();
  const { isLoadingLocations, hasFailedToLoadPredictions } = useLocationSearchFlags(props);
  const { shouldRenderPredictions } = usePredictions(props);
  // Undefined means that there is no result yet, while empty lists mean a search that found
  // nothing. The checks below rely on this difference.
  const found = useLocationSearchVisibleLocations(props);

  // Suggestions win over everything else, even over locations that are loading or already found.
  if (shouldRenderPredictions) return <LocationSearchPredictionsList {...props} />;
  if (!isLoadingLocations && !found) {
    // The customer has entered something: a banner says what went wrong.
    if (hasFailedToLoadPredictions) return null;
    return (
      <LocationResultsListInfoMessage
        illustration={IllusLocation}
        illustrationAriaLabel={formatMessage(messages.startPicture)}
        text={formatMessage(messages.startLocations)}
      />
    );
  }
  // Both lists must be empty: 0 pickup locations and 2 outposts go on to the results.
  if (!isLoadingLocations && !found?.pickup.length && !found?.outpost.length) {
    return (
      <LocationResultsListInfoMessage
        illustration={IllusEmpty_1}
        illustrationAriaLabel={formatMessage(messages.nothingFoundPicture)}
        title={formatMessage(messages.nothingFoundTitle)}
      />
    );
  }
  // Also reached while loading, when found may still be undefined; LocationResults then shows
  // placeholders.
  return (
    <LocationResultsListsContainer>
      <LocationResults {...props} />
    </LocationResultsListsContainer>
  );
}
