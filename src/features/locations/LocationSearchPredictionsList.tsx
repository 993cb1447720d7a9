/*
 * Shows what the search suggests for the typed text: places and restaurants, in tabs when there
 * are both, or a message when there is neither. The outer component chooses between the message
 * and a scroll view, inside which the tabs and the two lists are drawn. The pieces each read the
 * suggestions from the same search through `usePredictions` instead of handing them down. A press
 * is tracked first and then passed to the search, which selects the place or opens the restaurant.
 * While new suggestions load, the old list stays mounted but hidden under a placeholder.
 */
import { type ReactNode, useState } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedRef,
  useAnimatedStyle,
  useDerivedValue,
  useScrollOffset,
  withTiming,
} from 'react-native-reanimated';

import type { LocationResult } from '@/domain/locations/LocationResult';
import type { LocationSearchActorRef } from '@/domain/locations/machine/locationSearchMachine';
import type { FormattedPrediction } from '@/domain/locations/predictionTexts';
import { useLocationSearchHelpers } from '@/domain/locations/useLocationSearchHelpers';
import { usePredictions } from '@/domain/locations/usePredictions';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { PlaceRow } from '@/features/addresses/location-rows/PlaceRow';
import { DoublePressGuard } from '@/plinth/buttons/DoublePressGuard';
import { useReturnedFocus } from '@/plinth/focus/useReturnedFocus';
import { IllusEmpty_1 } from '@/plinth/illustrations';
import { FadeView } from '@/plinth/images';
import { getSubstringsByPositions } from '@/plinth/links/getSubstringsByPositions';
import { LoadingPlaceholder } from '@/plinth/loading';
import { VStack } from '@/plinth/stacks';
import { Tabs } from '@/plinth/tabs';
import { theme, useResponsive } from '@/plinth/theme';
import { useInaccessibleElement } from '@/ui/accessibility/useInaccessibleElement';

import { useMapCover } from './LateMap';
import {
  getCardActivity,
  type InteractedLocation,
  LocationResultsCard,
  useLocationResultsFeeDisclosure,
} from './LocationResultsCard';
import { LocationResultsListInfoMessageSM } from './LocationResultsListInfoMessage';

/**
 * The fields of `InteractedLocation` travel down to the restaurant list, where `getCardActivity`
 * uses them to tell which card is loading or disabled.
 */
interface PredictionsProps extends InteractedLocation {
  locationSearchActorRef: LocationSearchActorRef;
}

/** The suggestions for the typed text: places to search around, and restaurants. */
export function LocationSearchPredictionsList(props: PredictionsProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const { hasNoPredictions, isFetchingPredictions } = usePredictions(props);
  useMapCover();
  // The message replaces the whole scroll view. That unmounts the tabs, so the customer's choice
  // of tab is lost and the next suggestions start with places again.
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

function NoPredictions() {
  const { formatMessage } = useIntl();
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <LocationResultsListInfoMessageSM
        illustration={IllusEmpty_1}
        illustrationAriaLabel="No results"
        title={formatMessage(messages.title)}
        text={formatMessage(messages.text)}
        isAnswer
      />
    </ScrollView>
  );
}

/** The suggested places and restaurants, in two tabs. */
function PredictionTabs(props: PredictionsProps) {
  const { formattedPredictions, predictionLocations } = usePredictions(props);
  const predictionsCount = formattedPredictions.length;
  const locationsCount = predictionLocations.length;
  const { tabs, activeTabId, setActiveTabId, shouldRenderTabBar } = useLocationSearchPredictionsTabs({
    predictionsCount,
    locationsCount,
  });
  const { places, restaurants } = predictionTabs;

  // A panel exists only for a kind that has entries, and the active one shows. The guard's key
  // joins the suggestions' ids: when "p1,p2" becomes "p1", React mounts a new guard, while an
  // unchanged list in the same order keeps the present one.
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
      {/* Other suggestions come under the guest's finger while they type. */}
      <DoublePressGuard key={[...formattedPredictions, ...predictionLocations].map(({ id }) => id).join()} />
    </>
  );
}

/** The suggested places. A press searches around the place. */
function PredictedPlaces(props: PredictionsProps) {
  const { track } = useTelemetry();
  const { formattedPredictions, selectPrediction } = usePredictions(props);
  return (
    <VStack gap={0} hasDivider dividerColor={theme.colors.LIGHT}>
      {formattedPredictions.map((prediction) => (
        <LocationPrediction
          key={prediction.id}
          prediction={prediction}
          onPress={() => {
            // Tracking comes before the selection, because selecting starts a search that takes
            // these rows away.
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

/** A row with a suggested place. */
export function LocationPrediction({
  prediction: { address, matchedSubstrings = [] },
  onPress,
}: LocationPredictionProps) {
  const { formatMessage } = useIntl();
  // The label names the action and the address for screen readers. The highlights come from
  // positions in the address: for "Troy, NY, USA", offset 0 and length 3 mark "Tro". A suggestion
  // without positions uses the empty list and has no highlight.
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
 * The tab bar and the panels both take their ids from here, so that each tab stays tied to its
 * panel. A different id in one place would leave a tab without its content.
 */
const predictionTabs = {
  places: { id: 'location-prediction-tab.predictions', panelId: 'location-prediction-panel.predictions' },
  restaurants: { id: 'location-prediction-tab.locations', panelId: 'location-prediction-panel.locations' },
} as const;

const tabMessages = {
  places: { id: 'QVjHPy', defaultMessage: 'Locations ({count})' },
  restaurants: { id: 'UYK8Ct', defaultMessage: 'OT Restaurants ({count})' },
} as const;

interface Counts {
  predictionsCount: number;
  locationsCount: number;
}

/** The tabs of the suggestions. Places come first. When there is only one kind, there are no tabs. */
export function useLocationSearchPredictionsTabs({ predictionsCount, locationsCount }: Counts) {
  const { formatMessage } = useIntl();
  const { places, restaurants } = predictionTabs;
  // The customer's choice is kept apart from the tab that is active. If one kind disappears while
  // they type and then returns, the tab chosen before is active again.
  const [chosenTabId, setActiveTabId] = useState<string>(places.id);
  const shouldRenderTabBar = predictionsCount > 0 && locationsCount > 0;
  // With 0 places and 2 restaurants, the restaurants are active without a bar; with 3 places and 0
  // restaurants, the places are. With none of either, the id is that of the places, but no panel
  // is drawn for it.
  const onlyTabId = locationsCount > 0 ? restaurants.id : places.id;
  // Both tabs are returned even when one has a count of 0, so a caller has to check
  // `shouldRenderTabBar` before showing them.
  return {
    tabs: [
      { ...places, label: formatMessage(tabMessages.places, { count: predictionsCount }) },
      {
        ...restaurants,
        label: formatMessage(tabMessages.restaurants, { count: locationsCount }),
      },
    ],
    activeTabId: shouldRenderTabBar ? chosenTabId : onlyTabId,
    setActiveTabId,
    shouldRenderTabBar,
  };
}

/** The restaurants or outposts with a matching name. A press opens one. */
function PredictedRestaurants(props: PredictionsProps) {
  const { track } = useTelemetry();
  const { predictionLocations, isFetchingPredictions } = usePredictions(props);
  const { navigateToSelectedLocation } = useLocationSearchHelpers(props);
  const getFeeDisclosure = useLocationResultsFeeDisclosure();

  // The whole location is passed on without options, so the search gets no entry point for this
  // press.
  const open = (location: LocationResult) => {
    track('location.search_prediction.location-press', { restaurantName: location.restaurantName });
    navigateToSelectedLocation(location);
  };
  return (
    <VStack gap={theme.spacing[1]} hasDivider dividerColor={theme.colors.LIGHT}>
      {predictionLocations.map((location) => {
        // The activity is worked out per card. While new suggestions are being fetched, every card
        // counts as loading, whatever its own activity says.
        const activity = getCardActivity(location, props);
        return (
          <LocationResultsCard
            key={location.id}
            locationSearchActorRef={props.locationSearchActorRef}
            location={location}
            feeDisclosure={getFeeDisclosure(location)}
            isDisabled={activity.isDisabled}
            isLoading={isFetchingPredictions || activity.isLoading}
            onPress={open}
          />
        );
      })}
    </VStack>
  );
}

/** A list that shows a placeholder while it loads again. After scrolling, it fades out at the top. */
function PredictionsScrollView({ isLoading, children }: { isLoading: boolean; children: ReactNode }) {
  // The same ref serves the scroll view and `useScrollOffset`. The offset would not follow the
  // list if the ref weren't attached to it below.
  const scrollView = useAnimatedRef<ScrollViewInstance>();
  const scrollOffset = useScrollOffset(scrollView);
  // Fades the list out when loading starts and in again when it ends. Only the opacity changes, so
  // the rows stay mounted and keep their place.
  const presence = useDerivedValue(() => withTiming(isLoading ? 0 : 1, { duration: theme.transitions.base }));
  const contentStyle = useAnimatedStyle(() => ({ opacity: presence.get() }));
  // The fade follows the scroll offset: 0 gives opacity 0, 10 gives 0.5, and 20 or more gives 1.
  // Clamping also keeps it at 0 for the negative offsets of an overscroll at the top.
  const fadeStyle = useAnimatedStyle(() => ({
    opacity: interpolate(scrollOffset.get(), [0, FULL_FADE_OFFSET], [0, 1], Extrapolation.CLAMP),
  }));
  // While the placeholder covers the list, keyboard and screen reader users must not reach it.
  const hiddenProps = useInaccessibleElement(isLoading);
  const list = useReturnedFocus(!isLoading, { toPage: true });

  // The fade and the placeholder are siblings of the scroll view, so they lie over it and don't
  // scroll along. The placeholder lets touches through, so the list needs `untouchable` while
  // loading; otherwise a press would hit a row that can't be seen. "handled" lets a first tap on a
  // row count while the keyboard is open, instead of merely closing it.
  return (
    <>
      <Animated.ScrollView
        ref={scrollView}
        scrollEventThrottle={16}
        keyboardShouldPersistTaps="handled"
        // The keyboard covers half of the list, so it closes when the customer scrolls.
        keyboardDismissMode="on-drag"
        contentContainerStyle={styles.content}
      >
        <Animated.View ref={list} {...hiddenProps} style={[styles.list, contentStyle, isLoading && styles.untouchable]}>
          {children}
        </Animated.View>
      </Animated.ScrollView>
      <Animated.View style={[styles.fade, fadeStyle]} />
      <FadeView show={isLoading} style={styles.placeholder}>
        <LoadingPlaceholder rows={5} rowHeight={44} palette="cream" />
      </FadeView>
    </>
  );
}

/**
 * The scroll distance after which the fade at the top has its full strength.
 */
const FULL_FADE_OFFSET = 20;
const { CREAM, OPACITY } = theme.colors;

/**
 * `cover` fills its parent and has an opaque background and a `zIndex`, so that what lies beneath
 * doesn't show through on a phone; `area` merely takes the free space. `fade` ignores touches,
 * because it lies over the top 80 points, where rows must remain pressable.
 */
const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 1, backgroundColor: theme.colors.APP_BACKGROUND },
  area: { flex: 1 },
  content: { flexGrow: 1, padding: theme.spacing[4] },
  list: { gap: theme.spacing[5] },
  untouchable: { pointerEvents: 'none' },
  placeholder: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    minHeight: 300,
    padding: theme.spacing[4],
    backgroundColor: theme.colors.APP_BACKGROUND,
    pointerEvents: 'none',
  },
  fade: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 80,
    backgroundImage: `linear-gradient(${CREAM}, ${OPACITY.CREAM.TRANSPARENT})`,
    pointerEvents: 'none',
  },
});
