/*
 * Switches a phone's results between a full list and a single card over the map.
 * LocationResultsListsV2XS owns the expanded state and hands each view a callback to change it:
 * the expanded list turns it off from its map button, the collapsed view turns it on from its list
 * button. Searching and suggestions can bring up the full list without a press. Both views pass
 * the remaining props on, so they work with the same search actor.
 */
import { useSelector } from '@xstate/react';
import { useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import type { LocationResult } from '@/domain/locations/LocationResult';
import { useLocationSearchFlags } from '@/domain/locations/useLocationSearchFlags';
import { usePredictions } from '@/domain/locations/usePredictions';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { IconLink } from '@/plinth/icons';
import { theme } from '@/plinth/theme';

import { useMapCover } from '../content/mapCover';
import { useLocationResultsFeeDisclosure } from './card/cardFacts';
import { LocationResultCardLoading } from './card/LocationResultCardLoading';
import { LocationResultsListsV2Card } from './lists/LocationResultsListsV2Card';
import { LocationResultsListsV2Locations } from './lists/LocationResultsListsV2Locations';
import { type LocationResultsListsProps, useIsLoadingList, useListedLocations } from './lists/useListedLocations';

/** What the search found: over the map on a phone, beside it on wider screens. */
export const LocationResultsListsV2 = { XS: LocationResultsListsV2XS, SM: LocationResultsListsV2Locations };

interface LocationResultsListsV2XSProps extends LocationResultsListsProps {
  /**
   * Read for the first render only; a later change does not open or close the list.
   */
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
  // Starting from the search flag as well spares a first frame with the collapsed card when the
  // customer is already in the search field.
  const [isExpanded, setIsExpanded] = useState(isExpandedByDefault || isUsingSearchField);
  const { recent, found } = useListedLocations(props.locationSearchActorRef, props.variation);
  const focusedId = useSelector(props.locationSearchActorRef, ({ context }) => context.focusedLocationId);
  // Selects the comparison rather than the type, so this selector asks for a render only when the
  // answer flips.
  const isDelivery = useSelector(
    props.locationSearchActorRef,
    ({ context }) => context.locationSearchType === 'delivery',
  );

  // Works in one direction: entering the search field opens the list, leaving it does not close
  // it. If the customer collapses the list while the flag stays true, the effect does not run
  // again, so it is not forced back open.
  useEffect(() => {
    if (isUsingSearchField) setIsExpanded(true);
  }, [isUsingSearchField]);

  // Suggestions have no place in the collapsed list, also when the customer goes on typing there.
  if (isExpanded || shouldRenderPredictions) {
    // While there are suggestions, collapsing only records the choice; the single card appears
    // once they are gone.
    return <LocationResultsListsV2Expanded {...props} onCollapse={() => setIsExpanded(false)} />;
  }
  // Recent locations come first and so supply the fallback. With recent [a] and found [b, c], a
  // focus on c shows c, while no focus, or one on an id that is not listed, shows a. With both
  // lists empty the focused location is undefined.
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

interface LocationResultsListsV2ExpandedProps extends LocationResultsListsProps {
  onCollapse: () => void;
}

/** The whole list, over the map. */
export function LocationResultsListsV2Expanded({ onCollapse, ...props }: LocationResultsListsV2ExpandedProps) {
  // Called here and not in the parent, so the hook runs only while the full list is mounted.
  useMapCover();
  return (
    <View style={styles.cover}>
      <View style={styles.shadow} />
      <LocationResultsListsV2Locations {...props} onViewMapPress={onCollapse} />
    </View>
  );
}

/**
 * Serves as both the height of the strip and its negative top, which places it exactly above the
 * cover's upper edge.
 */
const SHADOW_HEIGHT = 5;

const ground = { backgroundColor: theme.colors.APP_BACKGROUND };

interface LocationResultsListsV2CollapsedProps extends LocationResultsListsProps {
  withSafeAreaInsets: boolean;
  /**
   * Undefined when nothing is listed; the box is then left out, unless the list is loading.
   */
  focusedLocation?: LocationResult;
  canBeExpanded: boolean;
  onExpand: () => void;
}

/** One card at the bottom of the map, which stays in reach around it. */
export function LocationResultsListsV2Collapsed({
  withSafeAreaInsets,
  focusedLocation,
  canBeExpanded,
  onExpand,
  ...props
}: LocationResultsListsV2CollapsedProps) {
  const selector = useA11ySelector(A11Y_SELECTORS.LOCATIONS.RESULTS.CONTAINER_COLLAPSED);
  // Replaces the area's bottom of 0 when insets are asked for: an inset of 34 lifts the button and
  // card by 34.
  const { bottom } = useSafeAreaInsets();
  const isLoading = useIsLoadingList(props);
  const getFeeDisclosure = useLocationResultsFeeDisclosure();
  // Loading wins over a location that is already known, so an outdated card is not shown
  // meanwhile. The card is keyed by id: when the focus moves to another location it mounts anew,
  // and state such as an open dialog does not carry over.
  return (
    <View {...selector.props} style={[styles.area, withSafeAreaInsets && { bottom }]}>
      {canBeExpanded && <LocationResultsListsV2ExpandButton onPress={onExpand} />}
      {(isLoading || focusedLocation) && (
        <View style={styles.box}>
          {isLoading || !focusedLocation ? (
            <LocationResultCardLoading />
          ) : (
            <LocationResultsListsV2Card
              key={focusedLocation.id}
              {...props}
              location={focusedLocation}
              feeDisclosure={getFeeDisclosure(focusedLocation)}
            />
          )}
        </View>
      )}
    </View>
  );
}

export function LocationResultsListsV2ExpandButton({ onPress }: { onPress: () => void }) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  return (
    <IconLink
      name="IconList"
      iconSize={24}
      width={SIZE}
      height={SIZE}
      color={theme.colors.DARK_KALE}
      accessibilityLabel={formatMessage({ id: 'WyqTGu', defaultMessage: 'Show all locations' })}
      onPress={() => {
        // Expands first and then reports the press. The button goes away with the collapsed view,
        // but only on the render that follows, so both calls run.
        onPress();
        track('location.listview.tapped');
      }}
      style={styles.button}
    />
  );
}

/**
 * Read during render, when the whole module has loaded, so it may stand below the component.
 * SHADOW_HEIGHT and ground are read by the style sheet on load and must stay above it.
 */
const SIZE = 48;

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, ...ground },
  shadow: {
    ...theme.elevations[2],
    ...ground,
    position: 'absolute',
    top: -SHADOW_HEIGHT,
    left: 0,
    right: 0,
    height: SHADOW_HEIGHT,
  },
  area: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    justifyContent: 'flex-end',
    gap: theme.spacing[3],
    padding: theme.spacing[4],
    pointerEvents: 'box-none',
  },
  box: {
    ...theme.elevations[4],
    paddingHorizontal: theme.spacing[4],
    borderWidth: 1,
    borderColor: theme.colors.LIGHT,
    borderRadius: theme.radius.large,
    backgroundColor: theme.colors.APP_BACKGROUND,
  },
  button: { ...theme.elevations[4], alignSelf: 'flex-end', backgroundColor: theme.colors.APP_BACKGROUND },
});
