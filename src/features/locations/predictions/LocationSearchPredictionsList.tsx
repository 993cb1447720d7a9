/*
 * Shows what a typed search may mean, from the empty message down to the single row. The outer
 * view asks usePredictions whether there is anything to show, then renders either the message or a
 * scrolling list with tabs. The tabs count both kinds of result, and each panel draws its own
 * rows. The lists aren't handed down: each level calls usePredictions again with the same actor
 * ref, so that ref has to reach them all. A press is first tracked and then passed on to select a
 * place or open a restaurant.
 */
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { LocationResult } from '@/domain/locations/LocationResult';
import type { FormattedPrediction } from '@/domain/locations/predictionTexts';
import { useLocationSearchHelpers } from '@/domain/locations/useLocationSearchHelpers';
import { usePredictions } from '@/domain/locations/usePredictions';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { PlaceRow } from '@/features/addresses/location-rows/PlaceRow';
import { IllusEmpty_1 } from '@/plinth/illustrations';
import { getSubstringsByPositions } from '@/plinth/links/getSubstringsByPositions';
import { VStack } from '@/plinth/stacks';
import { Tabs } from '@/plinth/tabs';
import { theme, useResponsive } from '@/plinth/theme';

import { useMapCover } from '../content/mapCover';
import type { LocationSearchViewProps } from '../LocationSearchViewProps';
import { getCardActivity, useLocationResultsFeeDisclosure } from '../results/card/cardFacts';
import { LocationResultsCard, type LocationResultsCardProps } from '../results/card/LocationResultsCard';
import { LocationResultsListInfoMessageSM } from './LocationResultsListInfoMessageSM';
import { PredictionsScrollView } from './PredictionsScrollView';

type PredictionsProps = Pick<LocationSearchViewProps, 'locationSearchActorRef' | 'interactedLocationRestaurantSlug'>;

/** What the customer may mean by what they type: places to search around, and restaurants. */
export function LocationSearchPredictionsList(props: PredictionsProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const { hasNoPredictions, isFetchingPredictions } = usePredictions(props);
  useMapCover();
  // On the smallest breakpoint the view lies over its siblings and hides them; on wider ones it
  // takes its share of the layout instead.
  return (
    <View style={isXS ? styles.cover : styles.area}>
      {hasNoPredictions ? (
        <NoPredictions />
      ) : (
        <PredictionsScrollView isLoading={isFetchingPredictions}>
          <PredictionTabs {...props} />
        </PredictionsScrollView>
      )}
    </View>
  );
}

const messages = {
  title: { id: 'MRRday', defaultMessage: "Oh no! We couldn't find any locations." },
  text: { id: 'FSF+HG', defaultMessage: 'Try another search' },
} as const;

/**
 * The picture and its words appear here at every breakpoint, in a scroll view so that they can
 * still be reached on a low screen.
 */
function NoPredictions() {
  const { formatMessage } = useIntl();
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <LocationResultsListInfoMessageSM
        illustration={IllusEmpty_1}
        illustrationAriaLabel="No results"
        title={formatMessage(messages.title)}
        text={formatMessage(messages.text)}
      />
    </ScrollView>
  );
}

/** The suggested places and restaurants, one of the two at a time. */
function PredictionTabs(props: PredictionsProps) {
  const { formattedPredictions, predictionLocations } = usePredictions(props);
  const predictionsCount = formattedPredictions.length;
  const locationsCount = predictionLocations.length;
  const { tabs, activeTabId, setActiveTabId, shouldRenderTabBar } = useLocationSearchPredictionsTabs({
    predictionsCount,
    locationsCount,
  });
  const { places, restaurants } = predictionTabs;

  // Each panel hangs on its own count and the bar on both. With 4 places and 0 restaurants only
  // the places panel is rendered, without a bar, and the hook makes it the active one.
  return (
    <>
      {shouldRenderTabBar && <Tabs.ButtonBar isFluid tabs={tabs} activeTabId={activeTabId} onChange={setActiveTabId} />}
      {predictionsCount > 0 && (
        <Tabs.Panel tabId={places.id} panelId={places.panelId} isActive={activeTabId === places.id}>
          <PredictedPlaces {...props} />
        </Tabs.Panel>
      )}
      {locationsCount > 0 && (
        <Tabs.Panel tabId={restaurants.id} panelId={restaurants.panelId} isActive={activeTabId === restaurants.id}>
          <PredictedRestaurants {...props} />
        </Tabs.Panel>
      )}
    </>
  );
}

/** The places that a typed text may mean: a press searches around one. */
function PredictedPlaces(props: Pick<LocationSearchViewProps, 'locationSearchActorRef'>) {
  const { track } = useTelemetry();
  const { formattedPredictions, selectPrediction } = usePredictions(props);
  return (
    <VStack gap={0} hasDivider dividerColor={theme.colors.LIGHT}>
      {formattedPredictions.map((prediction) => (
        <LocationPrediction
          key={prediction.id}
          prediction={prediction}
          onPress={() => {
            // Tracking comes first, so the press is recorded before the selection can change what
            // is on screen.
            track('location.search_prediction.press', { predictionAddress: prediction.address });
            selectPrediction(prediction.id);
          }}
        />
      ))}
    </VStack>
  );
}

interface LocationPredictionProps {
  prediction: FormattedPrediction;
  onPress: () => void;
}

/** A place to search around. */
export function LocationPrediction({
  prediction: { address, matchedSubstrings = [] },
  onPress,
}: LocationPredictionProps) {
  const { formatMessage } = useIntl();
  return (
    <PlaceRow
      accessibilityLabel={formatMessage({ id: 'RxbcFj', defaultMessage: 'Selects "{address}" address' }, { address })}
      text={address}
      highlights={getSubstringsByPositions(address, matchedSubstrings)}
      onPress={onPress}
    />
  );
}

/**
 * Each tab id is also the state value in the hook below, and pairs with the panelId of the content
 * it opens. Bar and panels both read them here, so the two can't drift apart.
 */
const predictionTabs = {
  places: { id: 'location-prediction-tab.predictions', panelId: 'location-prediction-panel.predictions' },
  restaurants: { id: 'location-prediction-tab.locations', panelId: 'location-prediction-panel.locations' },
} as const;

/**
 * The number is filled in by formatMessage: 3 places give "Locations (3)".
 */
const useLocationSearchPredictionsTabsMessages = {
  places: { id: 'QVjHPy', defaultMessage: 'Locations ({count})' },
  restaurants: { id: 'UYK8Ct', defaultMessage: 'OT Restaurants ({count})' },
} as const;

interface Counts {
  predictionsCount: number;
  locationsCount: number;
}

/** Places come first. Where only one kind was found, there is nothing to choose and no bar. */
export function useLocationSearchPredictionsTabs({ predictionsCount, locationsCount }: Counts) {
  const { formatMessage } = useIntl();
  const { places, restaurants } = predictionTabs;
  // Holds what was last pressed, not what is shown. It outlives a change in the counts, so a
  // choice comes back when the bar does, but it starts over at places once the component that
  // calls the hook unmounts.
  const [chosenTabId, setActiveTabId] = useState<string>(places.id);
  const shouldRenderTabBar = predictionsCount > 0 && locationsCount > 0;
  // With 0 places and 2 restaurants this is the restaurants tab; with 3 and 0, or with nothing at
  // all, it is places. With both present it isn't used.
  const onlyTabId = locationsCount > 0 ? restaurants.id : places.id;
  // Both tabs are returned even when one count is 0, so the caller must check shouldRenderTabBar
  // before it draws them.
  return {
    tabs: [
      { ...places, label: formatMessage(useLocationSearchPredictionsTabsMessages.places, { count: predictionsCount }) },
      {
        ...restaurants,
        label: formatMessage(useLocationSearchPredictionsTabsMessages.restaurants, { count: locationsCount }),
      },
    ],
    activeTabId: shouldRenderTabBar ? chosenTabId : onlyTabId,
    setActiveTabId,
    shouldRenderTabBar,
  };
}

/** The restaurants or outposts that bear a typed name: a press opens one. */
function PredictedRestaurants(props: PredictionsProps) {
  const { track } = useTelemetry();
  const { predictionLocations, isFetchingPredictions } = usePredictions(props);
  const { navigateToSelectedLocation } = useLocationSearchHelpers(props);
  // The hook runs once and returns a function, because hooks may not be called inside the map
  // below.
  const getFeeDisclosure = useLocationResultsFeeDisclosure();

  const open = (location: LocationResult) => {
    track('location.search_prediction.location-press', { restaurantName: location.restaurantName });
    navigateToSelectedLocation(location);
  };
  // The shared props are spread first, so the ones set per location win. The slug travels in that
  // spread too, and LocationGroupCard takes it out.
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

type LocationGroupCardProps = Pick<
  LocationResultsCardProps,
  'locationSearchActorRef' | 'location' | 'feeDisclosure' | 'isLoading' | 'onPress'
> & { interactedLocationRestaurantSlug?: string };

/** A restaurant or an outpost that bears the name that was typed. */
export function LocationGroupCard({
  isLoading = false,
  interactedLocationRestaurantSlug,
  ...card
}: LocationGroupCardProps) {
  const activity = getCardActivity(card.location, { interactedLocationRestaurantSlug });
  // Activity overrides the caller's props on a shared name, except for loading: a running fetch or
  // the location's own activity is enough to show it.
  return <LocationResultsCard {...card} {...activity} isLoading={isLoading || activity.isLoading} />;
}

/**
 * The cover needs its ground and its zIndex: without them the siblings beneath could show through
 * or lie on top.
 */
const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 1, backgroundColor: theme.colors.APP_BACKGROUND },
  area: { flex: 1 },
});
