/*
 * Shows one location in a dialog and lets the customer start an order from it. The parent owns the
 * visibility and the loading state, and the dialog only reports back through its two callbacks. On
 * a phone it fills the screen with a single column; on wider screens a map takes the space beside
 * a column of fixed width. The details scroll, while the order button stays in the footer below
 * them.
 */
import { useIsFocused } from 'expo-router';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { getEnvVars } from '@/common/settings/getEnvVars';
import type { LocationResult } from '@/domain/locations/LocationResult';
import { Button } from '@/plinth/buttons';
import { getIosModalPresentationConfig } from '@/plinth/modals';
import { theme, useResponsive } from '@/plinth/theme';
import { MapView } from '@/services/maps/MapView';
import { useInaccessibleElement } from '@/ui/accessibility/useInaccessibleElement';
import { Modal } from '@/ui/modal/Modal';

import { generateMapPinsForLocations } from '../../map/generateMapPinsForLocations';
import { messages as cardMessages } from '../card/messages';
import { LocationDetails } from './LocationDetails';
import { messages } from './messages';

interface LocationResultCardDetailsModalProps {
  /**
   * What the parent wishes: the dialog is also hidden while its screen is not focused.
   */
  visible: boolean;
  location: LocationResult;
  isLoading?: boolean;
  isDisabled?: boolean;
  /**
   * Called for the close button, for the modal's own requests and before an order. The parent has
   * to set visible to false in response, or the dialog stays.
   */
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

  // Closes first and then passes the order on, so the parent hears of the closing before it starts
  // to navigate.
  const order = () => {
    onRequestClose();
    onOrderNowBtnPress(location, { entryPoint: 'details' });
  };

  // The modal's own safe area is switched off because the one inside takes its place, for the top
  // and bottom edges only. The accessibility label falls back to the address when the location has
  // no name.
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

/**
 * With the column of details at 375, the map gets at most 1024 - 375 = 649.
 */
const MAX_WIDTH = 1024;

/** Where the location is. Its address says the same to those who don't see it. */
function LocationDetailsMap({ location }: { location: LocationResult }) {
  // NaN stands for a coordinate that is not known, so that no real place is taken for it.
  const { lat = Number.NaN, lng = Number.NaN, isDelivery } = location;
  // The generator expects both lists for a pickup search, so the unused one is passed empty.
  const pins = generateMapPinsForLocations(
    isDelivery
      ? { locationSearchType: 'delivery', deliveryLocation: location }
      : { locationSearchType: 'pickup', locations: { pickup: [location], outpost: [] } },
  );
  return (
    <View {...useInaccessibleElement(true)} style={styles.detailsMapPane}>
      <MapView publishableKey={getEnvVars().RADAR_SDK_KEY} pins={pins} region={{ lat, lng, zoom: 14 }} />
    </View>
  );
}

interface LocationDetailsOrderButtonProps {
  location: LocationResult;
  isLoading: boolean;
  isDisabled: boolean;
  onPress: () => void;
}

/** A closed restaurant takes no orders; a delivery can be ordered for later. */
function LocationDetailsOrderButton({
  location: { isDelivery, isClosed, acceptingOrders = true },
  isLoading,
  isDisabled,
  onPress,
}: LocationDetailsOrderButtonProps) {
  const { formatMessage } = useIntl();
  // Being closed changes only the label of a delivery, not whether the button works.
  const deliveryLabel = isClosed ? messages.scheduleDelivery : messages.orderDelivery;
  const restaurantLabel = acceptingOrders ? messages.orderNow : cardMessages.closed;
  // Either reason is enough to disable it: the parent's, or a location that takes no orders.
  return (
    <Button size="large" isLoading={isLoading} disabled={isDisabled || !acceptingOrders} onPress={onPress}>
      {formatMessage(isDelivery ? deliveryLabel : restaurantLabel)}
    </Button>
  );
}

/**
 * On a phone, sheet is applied at each level from the safe area down to the column, because flex:
 * 1 fills the screen only if every parent on the way fills it too. The dialog is 550 high, or less
 * where the modal offers less.
 */
const styles = StyleSheet.create({
  sheet: { flex: 1 },
  dialog: { flexDirection: 'row', height: 550, maxHeight: '100%' },
  pane: { width: 375 },
  content: { flexGrow: 1 },
  footer: { paddingTop: theme.spacing[4] },
  detailsMapPane: { flex: 1, borderRightWidth: 1, borderRightColor: theme.colors.DARK_KALE },
});
