import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useNavigateBack } from '@/domain/navigation/navigationReset';
import { CustomNavigationHeader } from '@/plinth/headers';
import { theme } from '@/plinth/theme';

import { LocationSearchFieldForSearchType } from '../field/LocationSearchFieldForSearchType';
import { LocationSearchTypePicker } from '../field/LocationSearchTypePicker';
import { LateMap } from './LateMap';
import type { LocationSearchContentXSProps } from './LocationSearchContentXS';
import { LocationSearchLists } from './LocationSearchLists';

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

/** Names a search inside a dialog, and closes it. */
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
