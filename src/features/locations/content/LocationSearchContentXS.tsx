import { StyleSheet, View } from 'react-native';

import { theme } from '@/plinth/theme';
import { useInaccessibleElement } from '@/ui/accessibility/useInaccessibleElement';

import { LocationSearchFieldForSearchType } from '../field/LocationSearchFieldForSearchType';
import type { LocationSearchViewProps } from '../LocationSearchViewProps';
import { LateMap } from './LateMap';
import { LocationSearchHeader } from './LocationSearchHeader';
import { LocationSearchLists } from './LocationSearchLists';
import { MapCoverContext } from './MapCoverContext';
import { useCoverableMap } from './useCoverableMap';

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
