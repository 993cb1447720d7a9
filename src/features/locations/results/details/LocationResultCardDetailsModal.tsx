import { useIsFocused } from 'expo-router';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import type { LocationResult } from '@/domain/locations/LocationResult';
import { getIosModalPresentationConfig } from '@/plinth/modals';
import { theme, useResponsive } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';

import { LocationDetails } from './LocationDetails';
import { LocationDetailsMap } from './LocationDetailsMap';
import { LocationDetailsOrderButton } from './LocationDetailsOrderButton';
import { messages } from './messages';

interface LocationResultCardDetailsModalProps {
  visible: boolean;
  location: LocationResult;
  isLoading?: boolean;
  isDisabled?: boolean;
  onRequestClose: () => void;
  onOrderNowBtnPress: (location: LocationResult, options: { entryPoint: string }) => void;
}

/** All that is known of a location: with the ways to reach it on a phone, and else with a map beside it. */
export function LocationResultCardDetailsModal({
  visible,
  location,
  isLoading = false,
  isDisabled = false,
  onRequestClose,
  onOrderNowBtnPress,
}: LocationResultCardDetailsModalProps) {
  const { formatMessage } = useIntl();
  const { isXS } = useResponsive().currentBreakpoint;
  // A dialog would stay above the screen that follows.
  const isFocused = useIsFocused();

  const order = () => {
    onRequestClose();
    onOrderNowBtnPress(location, { entryPoint: 'details' });
  };

  return (
    <Modal
      {...getIosModalPresentationConfig()}
      {...(isXS ? { size: 'full' } : { size: 'large', offset: '10%' })}
      visible={visible && isFocused}
      maxWidth={MAX_WIDTH}
      withSafeAreaView={false}
      accessibilityLabel={formatMessage(messages.label, { name: location.name || location.address })}
      onRequestClose={onRequestClose}
    >
      <SafeAreaView edges={['top', 'bottom']} style={isXS && styles.sheet}>
        <View style={isXS ? styles.sheet : styles.dialog}>
          {!isXS && <LocationDetailsMap location={location} />}
          <View style={isXS ? styles.sheet : styles.pane}>
            <Modal.CloseBtn onPress={onRequestClose} />
            <ScrollView contentContainerStyle={styles.content}>
              <Modal.Row style={styles.content}>
                <LocationDetails location={location} />
              </Modal.Row>
            </ScrollView>
            <Modal.Footer withoutTopBorder={!isXS} style={styles.footer}>
              <LocationDetailsOrderButton
                location={location}
                isLoading={isLoading}
                isDisabled={isDisabled}
                onPress={order}
              />
            </Modal.Footer>
          </View>
        </View>
      </SafeAreaView>
    </Modal>
  );
}

const MAX_WIDTH = 1024;

const styles = StyleSheet.create({
  sheet: { flex: 1 },
  dialog: { flexDirection: 'row', height: 550, maxHeight: '100%' },
  pane: { width: 375 },
  content: { flexGrow: 1 },
  footer: { paddingTop: theme.spacing[4] },
});
