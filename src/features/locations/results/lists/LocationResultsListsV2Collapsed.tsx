/*
 * Floats a single card over the bottom of the map, with a button above it that opens the whole
 * list. While the list loads, a placeholder takes the card's place. With nothing loading and no
 * location in focus, the box disappears, and only the button may remain.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { A11Y_SELECTORS } from '@/common/accessibility/A11Y_SELECTORS';
import { useA11ySelector } from '@/common/accessibility/useA11ySelector';
import type { LocationResult } from '@/domain/locations/LocationResult';
import { theme } from '@/plinth/theme';

import { LocationResultCardLoading } from '../card/LocationResultCardLoading';
import { useLocationResultsFeeDisclosure } from '../card/useLocationResultsFeeDisclosure';
import type { LocationResultsListsProps } from './LocationResultsListsProps';
import { LocationResultsListsV2Card } from './LocationResultsListsV2Card';
import { LocationResultsListsV2ExpandButton } from './LocationResultsListsV2ExpandButton';
import { useIsLoadingList } from './useIsLoadingList';

interface LocationResultsListsV2CollapsedProps extends LocationResultsListsProps {
  /**
   * Lifts the area by the bottom inset of the screen: with an inset of 34 it ends 34 above the
   * edge, otherwise right at it.
   */
  withSafeAreaInsets: boolean;
  /**
   * The location to show; it is ignored while the list is loading.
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
  const { bottom } = useSafeAreaInsets();
  const isLoading = useIsLoadingList(props);
  const getFeeDisclosure = useLocationResultsFeeDisclosure();
  // Loading wins over a focused location, so a card from before the search is not shown as its
  // result. The key makes React build a new card for another location, so no state carries over
  // from one to the next.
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

/**
 * With box-none the area itself takes no touches, only its children do. Without it, the padding
 * and the gaps around the card would block the map below.
 */
const styles = StyleSheet.create({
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
});
