import { type ReactNode, useDeferredValue, useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { A11Y_SELECTORS, useA11ySelector } from '@/common/accessibility/a11ySelectors';
import type { LocationResult } from '@/domain/locations/LocationResult';
import { useLocationSearchFlags } from '@/domain/locations/useLocationSearchFlags';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { Button } from '@/plinth/buttons';
import { ShadowDivider } from '@/plinth/headers';
import { IconLink } from '@/plinth/icons';
import { VStack } from '@/plinth/stacks';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import { useMapCover } from './LateMap';
import { LocationResultCardLoading, LocationResultsCard } from './LocationResultsCard';
import { type LocationResultsListsProps, noLocations, useLocationCards } from './useLocationCards';
import { useLocationResultsScrolling } from './useLocationResultsScrolling';

/** The search's results: over the map on phones, beside the map on wider screens. */
export const LocationResultsListsV2 = { XS: LocationResultsListsV2XS, SM: LocationResultsListsV2Locations };

interface LocationResultsListsV2XSProps extends LocationResultsListsProps {
  isExpandedByDefault?: boolean;
  /** Whether the collapsed card keeps its distance from the system's bar. */
  withSafeAreaInsets?: boolean;
}

/** The results on phones. The list covers the map, or is collapsed to one card at the bottom. */
export function LocationResultsListsV2XS({
  isExpandedByDefault = false,
  withSafeAreaInsets = false,
  ...props
}: LocationResultsListsV2XSProps) {
  const { isUsingSearchField } = useLocationSearchFlags(props);
  const [isExpanded, setIsExpanded] = useState(isExpandedByDefault || isUsingSearchField);
  const collapsed = useA11ySelector(A11Y_SELECTORS.LOCATIONS.RESULTS.CONTAINER_COLLAPSED);
  const { bottom } = useSafeAreaInsets();
  const { channel, isLoading, recent, found, focusedId, getCardProps } = useLocationCards(props);
  useMapCover(isExpanded);

  useEffect(() => {
    if (isUsingSearchField) setIsExpanded(true);
  }, [isUsingSearchField]);

  if (isExpanded) {
    return (
      <View style={styles.cover}>
        <View style={styles.shadow} />
        <LocationResultsListsV2Locations {...props} onViewMapPress={() => setIsExpanded(false)} />
      </View>
    );
  }
  const locations = [...recent, ...found];
  const shown = locations.find(({ id }) => id === focusedId) ?? locations[0];
  return (
    <View {...collapsed.props} style={[styles.collapsed, withSafeAreaInsets && { bottom }]}>
      {locations.length > 1 && channel !== 'delivery' && (
        <LocationResultsListsV2ExpandButton onPress={() => setIsExpanded(true)} />
      )}
      {(isLoading || shown) && (
        <View style={styles.box}>
          {isLoading || !shown ? (
            <LocationResultCardLoading />
          ) : (
            <LocationResultsCard key={shown.id} {...getCardProps(shown)} />
          )}
        </View>
      )}
    </View>
  );
}

/** The number of cards that fill a screen. They are rendered at once, the others right afterwards. */
const FIRST_CARDS = 8;

const messages = {
  recent: { id: '+g+xdg', defaultMessage: 'Recent' },
  nearby: { id: 'GwanfR', defaultMessage: 'Nearby' },
} as const;

interface LocationResultsListsV2LocationsProps extends LocationResultsListsProps {
  /** With this, there is a button that shows the map. */
  onViewMapPress?: () => void;
}

/** The list of all cards. When the customer presses a pin on the map, it scrolls to that location's card. */
export function LocationResultsListsV2Locations({ onViewMapPress, ...props }: LocationResultsListsV2LocationsProps) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  const selector = useA11ySelector(A11Y_SELECTORS.LOCATIONS.RESULTS.CONTAINER);
  const { channel, isLoading, recent, found, focusedId, getCardProps } = useLocationCards(props);
  const areAllDrawn = useDeferredValue(found, noLocations) === found;
  const { listScrollViewRef, setListItemScrollPosition, deleteListItemScrollPosition } =
    useLocationResultsScrolling(focusedId);

  if (isLoading) {
    return (
      <View style={[styles.loading, isXS && styles.belowHeader]}>
        {Array.from({ length: channel === 'delivery' ? 1 : 5 }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: placeholders have only their position
          <LocationResultCardLoading key={index} />
        ))}
      </View>
    );
  }
  const renderCards = (locations: readonly LocationResult[], shouldShowLocationOrderChannel: boolean) =>
    locations.map((location) => (
      <LocationResultsCard
        key={location.addressId || location.id}
        {...getCardProps(location)}
        shouldShowLocationOrderChannel={shouldShowLocationOrderChannel}
        onLayout={setListItemScrollPosition}
        onUmount={deleteListItemScrollPosition}
      />
    ));
  return (
    <View {...selector.props} style={styles.area}>
      <ScrollView
        // Each channel has a list of its own, which begins at its top.
        key={channel}
        ref={listScrollViewRef}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        {onViewMapPress && <LocationResultsListsV2ViewMap onPress={onViewMapPress} />}
        {recent.length > 0 && (
          <LocationResultsListsV2Group heading={formatMessage(messages.recent)}>
            {renderCards(recent, true)}
          </LocationResultsListsV2Group>
        )}
        {found.length > 0 && (
          <LocationResultsListsV2Group
            heading={props.variation === 'recent-and-nearby' ? formatMessage(messages.nearby) : undefined}
          >
            {renderCards(areAllDrawn ? found : found.slice(0, FIRST_CARDS), false)}
          </LocationResultsListsV2Group>
        )}
      </ScrollView>
    </View>
  );
}

/** The frame around the lists: over the map on phones, beside it otherwise. Touches beside a list reach the map. */
export function LocationResultsListsContainer({ children }: { children: ReactNode }) {
  const { isXS } = useResponsive().currentBreakpoint;
  if (isXS) return <View style={styles.overMap}>{children}</View>;
  return (
    <View style={styles.area}>
      {children}
      <View style={styles.topShadow}>
        <ShadowDivider height={theme.spacing[4]} color={theme.colors.APP_BACKGROUND} />
      </View>
    </View>
  );
}

/** The button to the map, at the right of the list's first row. */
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

/** A group of cards. On phones it has a header even without a heading. */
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
        onPress();
        track('location.listview.tapped');
      }}
      style={styles.button}
    />
  );
}

const SHADOW_HEIGHT = 5;

/** On a phone, the button to the map lies over the end of the first group's header. */
const GROUP_HEADER_HEIGHT = 40;

const SIZE = 48;

const ground = { backgroundColor: theme.colors.APP_BACKGROUND };

const styles = StyleSheet.create({
  overMap: { ...StyleSheet.absoluteFill, zIndex: theme.zIndex.fixed, pointerEvents: 'box-none' },
  topShadow: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },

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
  collapsed: {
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

  loading: { padding: theme.spacing[4] },
  // The placeholders start below the button to the map, where the cards will be.
  belowHeader: { paddingTop: theme.spacing[4] + GROUP_HEADER_HEIGHT },
  area: { flex: 1 },
  content: { gap: theme.spacing[10], padding: theme.spacing[4] },
  corner: { position: 'absolute', top: theme.spacing[4], right: theme.spacing[4], zIndex: 1 },
  header: { justifyContent: 'center', minHeight: GROUP_HEADER_HEIGHT },
});
