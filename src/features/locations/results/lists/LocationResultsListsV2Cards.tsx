/*
 * Draws the list of locations in up to two groups, recent ones first and then those found. The
 * search actor supplies both the locations and the id of the focused one, and the scrolling hook
 * turns that id into a scroll position. For this, each card reports its layout and its removal to
 * the hook. The first render is kept short, and the full list follows.
 */
import { useSelector } from '@xstate/react';
import { useDeferredValue } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';

import { A11Y_SELECTORS } from '@/common/accessibility/A11Y_SELECTORS';
import { useA11ySelector } from '@/common/accessibility/useA11ySelector';
import type { LocationResult } from '@/domain/locations/LocationResult';
import { theme } from '@/plinth/theme';

import { useLocationResultsFeeDisclosure } from '../card/useLocationResultsFeeDisclosure';
import type { LocationResultsListsProps } from './LocationResultsListsProps';
import { LocationResultsListsV2Card } from './LocationResultsListsV2Card';
import { LocationResultsListsV2Group } from './LocationResultsListsV2Group';
import { LocationResultsListsV2ViewMap } from './LocationResultsListsV2ViewMap';
import { useListedLocations } from './useListedLocations';
import { useLocationResultsScrolling } from './useLocationResultsScrolling';

interface LocationResultsListsV2CardsProps extends LocationResultsListsProps {
  /**
   * Without it, no button to the map is drawn.
   */
  onViewMapPress?: () => void;
}

/** As many as fill a screen: they are there at once, the others right after. */
const FIRST_CARDS = 8;

const messages = {
  recent: { id: '+g+xdg', defaultMessage: 'Recent' },
  nearby: { id: 'GwanfR', defaultMessage: 'Nearby' },
} as const;

/** All cards, scrolled to the one whose pin the customer presses on the map. */
export function LocationResultsListsV2Cards({ onViewMapPress, ...props }: LocationResultsListsV2CardsProps) {
  const { locationSearchActorRef: search, variation } = props;
  const { formatMessage } = useIntl();
  const selector = useA11ySelector(A11Y_SELECTORS.LOCATIONS.RESULTS.CONTAINER);
  const { recent, found } = useListedLocations(search, variation);
  const getFeeDisclosure = useLocationResultsFeeDisclosure();
  // Comes from the search actor, which is how a press on the map reaches this list without passing
  // through props.
  const focusedId = useSelector(search, ({ context }) => context.focusedLocationId);
  const { listScrollViewRef, setListItemScrollPosition, deleteListItemScrollPosition } =
    useLocationResultsScrolling(focusedId);
  // The first render gets 8, and React then renders again in the background with infinity. Of 20
  // found locations, 8 are drawn at first and all 20 after that. Later renders stay at infinity,
  // so new results are not cut again.
  const cardCount = useDeferredValue(Number.POSITIVE_INFINITY, FIRST_CARDS);

  // Shared by both groups, which differ only in whether a card names its order channel: recent
  // ones do, found ones don't. The keys are ids, so within a group no id may occur twice.
  const renderCards = (locations: readonly LocationResult[], shouldShowLocationOrderChannel: boolean) =>
    locations.map((location) => (
      <LocationResultsListsV2Card
        key={location.id}
        {...props}
        location={location}
        feeDisclosure={getFeeDisclosure(location)}
        shouldShowLocationOrderChannel={shouldShowLocationOrderChannel}
        onLayout={setListItemScrollPosition}
        onUmount={deleteListItemScrollPosition}
      />
    ));

  // Only the found locations are cut to the card count; recent ones are drawn in full from the
  // start. With "handled", a press on a card works while the keyboard is open, instead of only
  // closing it. An empty group is left out together with its heading.
  return (
    <View {...selector.props} style={styles.area}>
      <ScrollView ref={listScrollViewRef} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {onViewMapPress && <LocationResultsListsV2ViewMap onPress={onViewMapPress} />}
        {recent.length > 0 && (
          <LocationResultsListsV2Group heading={formatMessage(messages.recent)}>
            {renderCards(recent, true)}
          </LocationResultsListsV2Group>
        )}
        {found.length > 0 && (
          <LocationResultsListsV2Group
            heading={variation === 'recent-and-nearby' ? formatMessage(messages.nearby) : undefined}
          >
            {renderCards(found.slice(0, cardCount), false)}
          </LocationResultsListsV2Group>
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  content: { gap: theme.spacing[10], padding: theme.spacing[4] },
});
