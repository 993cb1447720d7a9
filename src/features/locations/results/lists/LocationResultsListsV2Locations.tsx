import { useSelector } from '@xstate/react';
import { type ReactNode, type RefObject, useDeferredValue, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { type HostInstance, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import { measureLayoutPosition } from '@/device/measuring/measureLayoutPosition';
import type { LocationResult } from '@/domain/locations/LocationResult';
import { usePredictions } from '@/domain/locations/usePredictions';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { Button } from '@/plinth/buttons';
import { useReduceMotionStatus } from '@/plinth/loading';
import { VStack } from '@/plinth/stacks';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import { LocationSearchPredictionsList } from '../../predictions/LocationSearchPredictionsList';
import { useLocationResultsFeeDisclosure } from '../card/cardFacts';
import { LocationResultCardLoading } from '../card/LocationResultCardLoading';
import { LocationResultsListsV2Card } from './LocationResultsListsV2Card';
import { type LocationResultsListsProps, useIsLoadingList, useListedLocations } from './useListedLocations';

/** On a phone, the button to the map lies over the end of the first group's header. */
const GROUP_HEADER_HEIGHT = 40;

interface LocationResultsListsV2LocationsProps extends LocationResultsListsProps {
  /** Adds a button that leads to the map. */
  onViewMapPress?: () => void;
}

/** The cards, unless they are still loading or the customer is being offered what they may search for. */
export function LocationResultsListsV2Locations({ onViewMapPress, ...props }: LocationResultsListsV2LocationsProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const isLoading = useIsLoadingList(props);
  const { shouldRenderPredictions } = usePredictions(props);
  const channel = useSelector(props.locationSearchActorRef, ({ context }) => context.locationSearchType);
  if (isLoading) {
    return (
      <View style={[styles.loading, isXS && styles.belowHeader]}>
        {Array.from({ length: channel === 'delivery' ? 1 : 5 }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: placeholders have nothing but their place
          <LocationResultCardLoading key={index} />
        ))}
      </View>
    );
  }
  if (shouldRenderPredictions) return <LocationSearchPredictionsList {...props} />;
  // Each channel has a list of its own, which begins at its top.
  return <LocationResultsListsV2Cards key={channel} {...props} onViewMapPress={onViewMapPress} />;
}

interface LocationResultsListsV2CardsProps extends LocationResultsListsProps {
  onViewMapPress?: () => void;
}

/** As many as fill a screen: they are there at once, the others right after. */
const FIRST_CARDS = 8;

const messages = {
  recent: { id: '+g+xdg', defaultMessage: 'Recent' },
  nearby: { id: 'GwanfR', defaultMessage: 'Nearby' },
} as const;

/** All cards, scrolled to the one whose pin the customer presses on the map. */
function LocationResultsListsV2Cards({ onViewMapPress, ...props }: LocationResultsListsV2CardsProps) {
  const { locationSearchActorRef: search, variation } = props;
  const { formatMessage } = useIntl();
  const selector = useA11ySelector(A11Y_SELECTORS.LOCATIONS.RESULTS.CONTAINER);
  const { recent, found } = useListedLocations(search, variation);
  const getFeeDisclosure = useLocationResultsFeeDisclosure();
  const focusedId = useSelector(search, ({ context }) => context.focusedLocationId);
  const { listScrollViewRef, setListItemScrollPosition, deleteListItemScrollPosition } =
    useLocationResultsScrolling(focusedId);
  const cardCount = useDeferredValue(Number.POSITIVE_INFINITY, FIRST_CARDS);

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

/** Brings the card of the map's highlighted pin into view. The cards tell when they are laid out and when they go. */
export function useLocationResultsScrolling(activePinLocationId: string | undefined) {
  const listScrollViewRef = useRef<ScrollViewInstance>(null);
  // Kept beside what is drawn: a card that comes or goes draws nothing anew.
  const [{ scrollTo, ...handlers }] = useState(() => makeListScroller(listScrollViewRef));
  const isStill = useReduceMotionStatus() === 'enabled';
  const scrollToCard = useEffectEvent((id: string | undefined) => scrollTo(id, !isStill));

  useEffect(() => scrollToCard(activePinLocationId), [activePinLocationId]);

  return { listScrollViewRef, ...handlers };
}

/** Stands over the right end of the list's first row. */
export function LocationResultsListsV2ViewMap({ onPress }: { onPress: () => void }) {
  const { formatMessage } = useIntl();
  const { track } = useTelemetry();
  return (
    <View style={styles.corner}>
      <Button
        palette="kaleLightest"
        leftIcon="IconMapPin"
        onPress={() => {
          onPress();
          track('location.mapview.tapped');
        }}
      >
        {formatMessage({ id: 'HuxIlM', defaultMessage: 'View map' })}
      </Button>
    </View>
  );
}

/** Cards below each other, with a header that a phone has also without a heading. */
export function LocationResultsListsV2Group({ heading, children }: { heading?: string; children: ReactNode }) {
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <View>
      {(heading || isXS) && (
        <View style={styles.header}>
          {heading && (
            <BodyText sizeMatch={['18']} role="heading" aria-level={2}>
              {heading}
            </BodyText>
          )}
        </View>
      )}
      <VStack gap={theme.spacing[1]} hasDivider dividerColor={theme.colors.LIGHT}>
        {children}
      </VStack>
    </View>
  );
}

type Card = RefObject<HostInstance | null>;

/** Takes a list to its cards. Where one lies is measured on the way there: until then the cards above it may change. */
function makeListScroller(list: RefObject<ScrollViewInstance | null>) {
  const cards = new Map<string, Card>();
  let aim: { id: string; isAnimated: boolean } | undefined;

  async function approach() {
    if (!aim || !list.current) return;
    const current = aim;
    const card = cards.get(current.id);
    if (!card?.current) return;
    const position = await measureLayoutPosition(list, card);
    // Meanwhile the card may have gone, or the customer may want another.
    if (!position || aim !== current || cards.get(current.id) !== card) return;
    aim = undefined;
    list.current?.scrollTo({ y: position.y, animated: current.isAnimated });
  }

  return {
    /** Starts at the top, and stays there for as long as no such card is in the list. */
    scrollTo(id: string | undefined, isAnimated: boolean): void {
      aim = id === undefined ? undefined : { id, isAnimated };
      list.current?.scrollTo({ y: 0, animated: false });
      approach();
    },
    setListItemScrollPosition(card: Card, id: string): void {
      cards.set(id, card);
      if (id === aim?.id) approach();
    },
    deleteListItemScrollPosition(id: string): void {
      cards.delete(id);
    },
  };
}

const styles = StyleSheet.create({
  loading: { padding: theme.spacing[4] },
  // Where the cards will be, below the button to the map.
  belowHeader: { paddingTop: theme.spacing[4] + GROUP_HEADER_HEIGHT },
  area: { flex: 1 },
  content: { gap: theme.spacing[10], padding: theme.spacing[4] },
  corner: { position: 'absolute', top: theme.spacing[4], right: theme.spacing[4], zIndex: 1 },
  header: { justifyContent: 'center', minHeight: GROUP_HEADER_HEIGHT },
});
