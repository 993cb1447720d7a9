import { StyleSheet, View } from 'react-native';

import { theme } from '@/plinth/theme';

import { LocationSearchFieldForSearchType } from '../field/LocationSearchFieldForSearchType';
import { LocationSearchTypePicker } from '../field/LocationSearchTypePicker';
import { LateMap } from './LateMap';
import type { LocationSearchContentXSProps } from './LocationSearchContentXS';
import { LocationSearchLists } from './LocationSearchLists';
import { LocationSearchNavHeader } from './LocationSearchNavHeader';

export interface LocationSearchContentSMProps extends LocationSearchContentXSProps {
  /** Adds a title with a way to close the search. */
  withNavHeader?: boolean;
  /** Of that title's button, in place of going back. */
  onNavClose?: () => void;
}

/** On wider screens, what was found stands beside the map. */
export function LocationSearchContentSM({
  locationSearchActorRef,
  isInsideModal,
  withNavHeader = false,
  onNavClose,
  ...interactedLocation
}: LocationSearchContentSMProps) {
  return (
    <View style={styles.page}>
      <View style={styles.panel}>
        {withNavHeader && <LocationSearchNavHeader onClose={onNavClose} />}
        <View style={[styles.controls, !withNavHeader && styles.first]}>
          <LocationSearchTypePicker locationSearchActorRef={locationSearchActorRef} />
          <LocationSearchFieldForSearchType locationSearchActorRef={locationSearchActorRef} />
        </View>
        <LocationSearchLists
          {...interactedLocation}
          locationSearchActorRef={locationSearchActorRef}
          withSafeAreaInsets={isInsideModal}
        />
      </View>
      <View style={styles.map}>
        <LateMap locationSearchActorRef={locationSearchActorRef} isWanted />
      </View>
    </View>
  );
}

const PANEL_WIDTH = 375;

const styles = StyleSheet.create({
  // The map stands on the left, but whoever goes by keyboard or screen reader comes to the search first.
  page: { flex: 1, flexDirection: 'row-reverse', backgroundColor: theme.colors.APP_BACKGROUND },
  map: { flex: 1 },
  panel: {
    width: PANEL_WIDTH,
    borderLeftWidth: 1,
    borderLeftColor: theme.colors.OPACITY.DARK_KALE.DARK,
  },
  controls: { gap: theme.spacing[3], paddingHorizontal: theme.spacing[4] },
  first: { paddingTop: theme.spacing[6] },
});
