/*
 * Decides what stands in the list area of the search, from the flags and context of one search
 * actor. LocationSearchLists shows recent and nearby places at the start and hands over to
 * LocationSearchResults afterwards, which splits by order type. For pickup and outposts,
 * predictions come first, then the hints for an unstarted or fruitless search, then the results.
 * Both kinds of lists sit in LocationResultsListsContainer, which sets their place relative to the
 * map.
 */
import { useSelector } from '@xstate/react';
import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useLocationSearchFlags } from '@/domain/locations/useLocationSearchFlags';
import { useLocationSearchVisibleLocations } from '@/domain/locations/useLocationSearchVisibleLocations';
import { usePredictions } from '@/domain/locations/usePredictions';
import { ShadowDivider } from '@/plinth/headers';
import { IllusEmpty_1, IllusLocation } from '@/plinth/illustrations';
import { theme, useResponsive } from '@/plinth/theme';

import { LocationResults } from '../outcome/LocationResults';
import { LocationSearchDeliveryResult } from '../outcome/LocationSearchDeliveryResult';
import { messages } from '../outcome/messages';
import type { OutcomeProps } from '../outcome/outcomeProps';
import { LocationResultsListInfoMessage } from '../predictions/LocationResultsListInfoMessage';
import { LocationSearchPredictionsList } from '../predictions/LocationSearchPredictionsList';
import { LocationResultsListsV2 } from '../results/LocationResultsListsV2';

/** Where the customer has ordered and what is near, until they search. */
export function LocationSearchLists({ withSafeAreaInsets, ...props }: OutcomeProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  // The flag comes from the search itself, so this component switches back to the starting lists
  // without any state of its own. Only the results are given withSafeAreaInsets; the starting
  // lists do without it.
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

/** What the search has come to, whichever channel it is for. */
export function LocationSearchResults(props: OutcomeProps) {
  // The selector returns a boolean, so other changes of the context do not cause a render from
  // here.
  const isDelivery = useSelector(
    props.locationSearchActorRef,
    ({ context }) => context.locationSearchType === 'delivery',
  );
  return isDelivery ? <LocationSearchDeliveryResult {...props} /> : <LocationSearchLocationsResults {...props} />;
}

/** What the search for restaurants and outposts has come to. */
export function LocationSearchLocationsResults(props: OutcomeProps) {
  // All hooks stand before the first return: React needs the same hooks in the same order at each
  // render, whichever branch is taken.
  const { formatMessage } = useIntl();
  const { isLoadingLocations, hasFailedToLoadPredictions } = useLocationSearchFlags(props);
  const { shouldRenderPredictions } = usePredictions(props);
  const found = useLocationSearchVisibleLocations(props);

  if (shouldRenderPredictions) return <LocationSearchPredictionsList {...props} />;
  if (!isLoadingLocations && !found) {
    // The customer has entered something: a banner says what went wrong.
    if (hasFailedToLoadPredictions) return null;
    // Reached when nothing is loading, found or failed, so the search has not begun: the customer
    // is told how to start.
    return (
      <LocationResultsListInfoMessage
        illustration={IllusLocation}
        illustrationAriaLabel={formatMessage(messages.startPicture)}
        text={formatMessage(messages.startLocations)}
      />
    );
  }
  // An answer is there but both lists are empty: lengths 0 and 0 lead in here, 0 and 1 go on to
  // the results. While loading, this is skipped, so that "nothing found" does not show before the
  // answer.
  if (!isLoadingLocations && !found?.pickup.length && !found?.outpost.length) {
    return (
      <LocationResultsListInfoMessage
        illustration={IllusEmpty_1}
        illustrationAriaLabel={formatMessage(messages.nothingFoundPicture)}
        title={formatMessage(messages.nothingFoundTitle)}
      />
    );
  }
  // Also drawn while locations load, when found may still be undefined.
  return (
    <LocationResultsListsContainer>
      <LocationResults {...props} />
    </LocationResultsListsContainer>
  );
}

/** Holds the lists: over a phone's map, which stays in reach wherever no list is drawn, or else beside the map. */
export function LocationResultsListsContainer({ children }: { children: ReactNode }) {
  const { isXS } = useResponsive().currentBreakpoint;
  if (isXS) return <View style={styles.overMap}>{children}</View>;
  return (
    <View style={styles.besideMap}>
      {children}
      <View style={styles.shadow}>
        <ShadowDivider height={theme.spacing[4]} color={theme.colors.APP_BACKGROUND} />
      </View>
    </View>
  );
}

/**
 * With box-none the layer takes no touches itself but its children do, so the map can be moved
 * beside the lists. The shadow takes none at all, as it lies over the top of the list.
 */
const styles = StyleSheet.create({
  overMap: { ...StyleSheet.absoluteFill, zIndex: theme.zIndex.fixed, pointerEvents: 'box-none' },
  besideMap: { flex: 1 },
  shadow: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
});
