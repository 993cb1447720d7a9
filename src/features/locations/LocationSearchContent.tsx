import { useCanGoBack, useNavigation, useRouter } from 'expo-router';
import { useLayoutEffect } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import type { LocationSearchActorRef } from '@/domain/locations/machine/locationSearchMachine';
import { useNavigateBack } from '@/domain/navigation/navigationReset';
import { CustomNavigationHeader } from '@/plinth/headers';
import { useKeptInView } from '@/plinth/notices';
import { theme, useResponsive } from '@/plinth/theme';
import { useInaccessibleElement } from '@/ui/accessibility/useInaccessibleElement';

import { LateMap, MapCoverContext, useCoverableMap } from './LateMap';
import { LocationCardDialogs } from './LocationCardDialogs';
import type { InteractedLocation } from './LocationResultsCard';
import { LocationSearchFieldForSearchType, LocationSearchTypePicker } from './LocationSearchField';
import { LocationSearchResults } from './LocationSearchResults';

export interface LocationSearchContentProps extends InteractedLocation {
  locationSearchActorRef: LocationSearchActorRef;
  /** Whether the search is part of a dialog. */
  isInsideModal?: boolean;
  /** Is called by the back button on phones, instead of going back. */
  onBack?: () => void;
  /** Whether there is a title with a close button, on wider screens. */
  withNavHeader?: boolean;
  /** Is called by that close button, instead of going back. */
  onNavClose?: () => void;
}

/** The search's whole content. The results are over the map on phones, and beside it on wider screens. */
export function LocationSearchContent({
  locationSearchActorRef,
  isInsideModal,
  onBack,
  withNavHeader = false,
  onNavClose,
  ...interactedLocation
}: LocationSearchContentProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  const navigation = useNavigation();
  const map = useCoverableMap();
  const coveredProps = useInaccessibleElement(map.isCovered);
  const search = { locationSearchActorRef };
  const panel = useKeptInView(!isXS);
  const controls = useKeptInView();

  // The search has its own header, so the screen's header is hidden.
  useLayoutEffect(() => {
    navigation.setOptions({ headerShown: false, ...(!isXS && { headerTitle: '' }) });
  }, [navigation, isXS]);

  return (
    <View style={[styles.page, !isXS && styles.widePage]}>
      <View ref={panel} style={isXS ? styles.area : styles.panel}>
        {isXS && <LocationSearchHeader {...search} onBack={onBack} />}
        {!isXS && withNavHeader && <LocationSearchNavHeader onClose={onNavClose} />}
        {/* The field and the results stay at one place in the tree, so that a turned phone keeps what was typed. */}
        <View ref={controls} style={isXS ? styles.field : [styles.controls, !withNavHeader && styles.first]}>
          {!isXS && <LocationSearchTypePicker {...search} />}
          <LocationSearchFieldForSearchType {...search} />
        </View>
        <View style={styles.area}>
          {isXS && (
            <>
              <View aria-hidden style={styles.shadow} />
              <View {...coveredProps} style={StyleSheet.absoluteFill}>
                <LateMap {...search} isWanted={map.isWanted} />
              </View>
            </>
          )}
          <MapCoverContext value={isXS ? map.countCover : undefined}>
            <LocationCardDialogs {...interactedLocation}>
              <LocationSearchResults {...search} {...interactedLocation} withSafeAreaInsets={isInsideModal} />
            </LocationCardDialogs>
          </MapCoverContext>
        </View>
      </View>
      {!isXS && (
        <View style={styles.area}>
          <LateMap {...search} isWanted />
        </View>
      )}
    </View>
  );
}

interface LocationSearchHeaderProps {
  locationSearchActorRef: LocationSearchActorRef;
  /** Is called by the back button, instead of going back. */
  onBack?: () => void;
}

/** The bar at the top of the search on phones. */
export function LocationSearchHeader({ locationSearchActorRef, onBack }: LocationSearchHeaderProps) {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const canGoBack = useCanGoBack();
  const close = useNavigateBack();
  return (
    <CustomNavigationHeader.Container transition="gradient">
      {(onBack || canGoBack) && (
        <CustomNavigationHeader.Button.Left
          name="IconArrowLeft"
          accessibilityLabel={formatMessage({ id: 'YElZhl', defaultMessage: 'Go back' })}
          onPress={onBack ?? (() => router.back())}
        />
      )}
      <View style={styles.channels}>
        <LocationSearchTypePicker locationSearchActorRef={locationSearchActorRef} />
      </View>
      <CustomNavigationHeader.Button.Right
        name="IconClose"
        accessibilityLabel={formatMessage({ id: 'CkrWmK', defaultMessage: 'Close' })}
        onPress={close}
      />
    </CustomNavigationHeader.Container>
  );
}

/** The title of a search in a dialog, with a close button. */
function LocationSearchNavHeader({ onClose }: { onClose?: () => void }) {
  const { formatMessage } = useIntl();
  const goBack = useNavigateBack();
  return (
    <CustomNavigationHeader.Container palette="cream" safeAreaEdges={[]}>
      <CustomNavigationHeader.Text sizeMatch={['22']}>
        {formatMessage({ id: '+quC6S', defaultMessage: 'Select your location' })}
      </CustomNavigationHeader.Text>
      <CustomNavigationHeader.Button.Right
        name="IconClose"
        accessibilityLabel={formatMessage({ id: 'SYom8u', defaultMessage: 'Close' })}
        onPress={onClose ?? goBack}
      />
    </CustomNavigationHeader.Container>
  );
}

const SHADOW_HEIGHT = 5;

const PANEL_WIDTH = 375;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.APP_BACKGROUND },
  area: { flex: 1 },

  // The chips come closer to the buttons than a title does.
  channels: { flex: 1, marginHorizontal: -theme.spacing[4] },
  field: {
    zIndex: 1,
    paddingHorizontal: theme.spacing[4],
    paddingBottom: theme.spacing[2],
    backgroundColor: theme.colors.APP_BACKGROUND,
  },
  shadow: {
    ...theme.elevations[4],
    position: 'absolute',
    top: -SHADOW_HEIGHT,
    left: 0,
    right: 0,
    zIndex: 1,
    height: SHADOW_HEIGHT,
    backgroundColor: theme.colors.WHITE,
    pointerEvents: 'none',
  },

  // The map is on the left, but the search comes first in the focus order, for keyboard and screen reader users.
  widePage: { flexDirection: 'row-reverse' },
  panel: { width: PANEL_WIDTH, borderLeftWidth: 1, borderLeftColor: theme.colors.OPACITY.DARK_KALE.DARK },
  controls: { gap: theme.spacing[3], paddingHorizontal: theme.spacing[4] },
  first: { paddingTop: theme.spacing[6] },
});
