import { useCanGoBack, useRouter } from 'expo-router';
import { useLayoutEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useNavigateBack } from '@/domain/navigation/navigationReset';
import { CustomNavigationHeader } from '@/plinth/headers';
import { theme } from '@/plinth/theme';
import { useInaccessibleElement } from '@/ui/accessibility/useInaccessibleElement';

import { LocationSearchFieldForSearchType } from '../field/LocationSearchFieldForSearchType';
import { LocationSearchTypePicker } from '../field/LocationSearchTypePicker';
import type { LocationSearchViewProps } from '../LocationSearchViewProps';
import { LateMap } from './LateMap';
import { LocationSearchLists } from './LocationSearchLists';
import { MapCoverContext } from './mapCover';

export interface LocationSearchContentXSProps extends LocationSearchViewProps {
  /** Whether a dialog holds the search. */
  isInsideModal?: boolean;
  /** Of the arrow at its top, in place of going back. */
  onBack?: () => void;
}

/** On a phone, what was found lies over the map. */
export function LocationSearchContentXS({
  locationSearchActorRef,
  isInsideModal,
  onBack,
  ...interactedLocation
}: LocationSearchContentXSProps) {
  const map = useCoverableMap();
  const coveredProps = useInaccessibleElement(map.isCovered);
  return (
    <View style={styles.page}>
      <LocationSearchHeader locationSearchActorRef={locationSearchActorRef} onBack={onBack} />
      <View style={styles.field}>
        <LocationSearchFieldForSearchType locationSearchActorRef={locationSearchActorRef} />
      </View>
      <View style={styles.area}>
        <View aria-hidden style={styles.shadow} />
        <View {...coveredProps} style={StyleSheet.absoluteFill}>
          <LateMap locationSearchActorRef={locationSearchActorRef} isWanted={map.isWanted} />
        </View>
        <MapCoverContext value={map.countCover}>
          <LocationSearchLists
            {...interactedLocation}
            locationSearchActorRef={locationSearchActorRef}
            withSafeAreaInsets={isInsideModal}
          />
        </MapCoverContext>
      </View>
    </View>
  );
}

const SHADOW_HEIGHT = 5;

/** Follows how many lists lie over the map. It is worth drawing only once it is to be seen. */
function useCoverableMap() {
  const [covers, setCovers] = useState<number>();
  const [isWanted, setIsWanted] = useState(false);
  if (covers === 0 && !isWanted) setIsWanted(true);

  // The lists have reported by then: theirs run before their parent's.
  useLayoutEffect(() => setCovers((count = 0) => count), []);

  return {
    isWanted,
    isCovered: covers !== 0,
    countCover: (change: 1 | -1) => setCovers((count = 0) => count + change),
  };
}

interface LocationSearchHeaderProps extends Pick<LocationSearchViewProps, 'locationSearchActorRef'> {
  /** Where the arrow leads, if not to the screen below. */
  onBack?: () => void;
}

/** The bar at the top of a phone's search. */
export function LocationSearchHeader({ onBack, ...props }: LocationSearchHeaderProps) {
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
      <LocationSearchTypePicker {...props} />
      <CustomNavigationHeader.Button.Right
        name="IconClose"
        accessibilityLabel={formatMessage({ id: 'CkrWmK', defaultMessage: 'Close' })}
        onPress={close}
      />
    </CustomNavigationHeader.Container>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.APP_BACKGROUND },
  field: {
    zIndex: 1,
    paddingHorizontal: theme.spacing[4],
    paddingBottom: theme.spacing[2],
    backgroundColor: theme.colors.APP_BACKGROUND,
  },
  area: { flex: 1 },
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
});
