import { useIsFocused } from 'expo-router';
import { type ComponentProps, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { useDeliveryOrderInFlight } from '@/domain/cart/useDeliveryOrderInFlight';
import { useCustomer } from '@/domain/customer/customer';
import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { getAddressForm, type LocationResult } from '@/domain/locations/LocationResult';
import { type LocationSearchOptions, useLocationSearchMachine } from '@/domain/locations/useLocationSearchMachine';
import { useIsLoggedIn } from '@/domain/session/authState';
import { useTrackEffect } from '@/domain/telemetry/telemetry';
import { AddressForm } from '@/features/addresses/form/AddressForm';
import { Button } from '@/plinth/buttons';
import { IconLink } from '@/plinth/icons';
import { HStack } from '@/plinth/stacks';
import { TitleText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { Modal } from '@/ui/modal/Modal';
import { useModalClearNoticeBannersOnClose } from '@/ui/modal/useModalClearNoticeBannersOnClose';

import { LocationSearchContent, type LocationSearchContentProps } from './LocationSearchContent';

type LocationSearchProps = LocationSearchOptions & Omit<LocationSearchContentProps, 'locationSearchActorRef'>;

/**
 * The search for a place to order from. It can be a screen, or part of a dialog. It starts anew when a customer leaves, as
 * it holds their addresses. A guest who signs in keeps what they have found.
 */
export function LocationSearch(props: LocationSearchProps) {
  const isLoggedIn = useIsLoggedIn();
  const wasLoggedIn = useRef(isLoggedIn);
  const [departures, setDepartures] = useState(0);
  // In an effect, as the search first tells what happens to an address that is being saved.
  useEffect(() => {
    if (wasLoggedIn.current && !isLoggedIn) setDepartures((count) => count + 1);
    wasLoggedIn.current = isLoggedIn;
  }, [isLoggedIn]);
  return <CurrentLocationSearch key={departures} {...props} />;
}

function CurrentLocationSearch({
  navigateToLocation,
  navigateToDeliveryLocation,
  shouldRequestLocationPermission,
  ...contentProps
}: LocationSearchProps) {
  // When an address's menu opens, the app reads from the cache whether a delivery is on its way. This fills the cache.
  useDeliveryOrderInFlight();
  const isRadarPickupAutocompleteEnabled = useFeatureFlag('dezo-4731-radar-pickup-autocomplete');
  useTrackEffect('location.search.view', { isRadarPickupAutocompleteEnabled });
  const { state, service, flags, helpers } = useLocationSearchMachine({
    navigateToLocation,
    navigateToDeliveryLocation,
    shouldRequestLocationPermission,
  });
  const { activeLocation, deliveryLocation } = state.context;
  // Without this, the dialogs would stay above the next screen.
  const isFocused = useIsFocused();
  // They would come back by themselves with their page, and the form would be empty.
  const cancelDialogs = useEffectEvent(() => {
    helpers.cancelDeliveryAddressForm();
    helpers.cancelLocationWarning();
  });
  useEffect(() => {
    if (!isFocused) cancelDialogs();
  }, [isFocused]);

  return (
    <>
      <LocationSearchContent {...contentProps} locationSearchActorRef={service} />
      {deliveryLocation && (
        <CompleteAddressFormModal
          address={getAddressForm(deliveryLocation)}
          isVisible={flags.shouldRenderDeliveryAddressForm && isFocused}
          isAddingAddress={flags.isAddingAddress}
          onRequestClose={helpers.cancelDeliveryAddressForm}
          onSubmit={helpers.submitDeliveryAddressForm}
        />
      )}
      {flags.shouldShowLocationWarning && isFocused && activeLocation && (
        <LocationWarningModal
          locations={[activeLocation]}
          restaurantSlug={activeLocation.restaurantSlug}
          onClose={helpers.cancelLocationWarning}
          onConfirm={helpers.confirmLocationWarning}
        />
      )}
    </>
  );
}

interface LocationWarningModalProps extends Pick<LocationWarningContentProps, 'onClose' | 'onConfirm'> {
  locations: readonly LocationResult[];
  /** The slug of the location that has a warning. */
  restaurantSlug?: string;
}

/** Some locations are easily mistaken for others, or hard to get into: the customer confirms that they mean this one. */
export function LocationWarningModal({ locations, restaurantSlug, onClose, onConfirm }: LocationWarningModalProps) {
  const location = locations.find((candidate) => candidate.restaurantSlug === restaurantSlug);
  const title = location?.warningDialogTitle ?? '';
  return (
    <Modal visible size="medium" fitHeight animationType="fade" accessibilityLabel={title} onRequestClose={onClose}>
      <LocationWarningContent
        locationWarningTitle={title}
        locationWarningDescription={location?.warningDialogDescription ?? ''}
        restaurantId={location?.restaurantId}
        restaurantSlug={restaurantSlug}
        restaurantName={location?.restaurantName}
        onClose={useModalClearNoticeBannersOnClose(onClose)}
        onConfirm={onConfirm}
      />
    </Modal>
  );
}

export interface ConfirmedLocation {
  restaurantId: string;
  restaurantSlug: string;
  restaurantName: string;
}

interface LocationWarningContentProps extends Partial<ConfirmedLocation> {
  locationWarningTitle: string;
  locationWarningDescription: string;
  onClose: () => void;
  onConfirm?: (location: ConfirmedLocation) => void;
}

const warningMessages = {
  change: { id: '5v0sc4', defaultMessage: 'Change location' },
  confirm: { id: 'ia+XzO', defaultMessage: 'Yes, I am' },
} as const;

/** The warning's text, which comes with the location's data. */
export function LocationWarningContent({
  locationWarningTitle,
  locationWarningDescription,
  restaurantId = '',
  restaurantSlug = '',
  restaurantName = '',
  onClose,
  onConfirm,
}: LocationWarningContentProps) {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  const size = match(['medium', 'large'] as const);
  const change = formatMessage(warningMessages.change);
  const confirm = formatMessage(warningMessages.confirm);
  return (
    <View testID="location-warning-modal" style={{ paddingTop: match([theme.spacing[6], theme.spacing[8]]) }}>
      <Modal.Headline>{locationWarningTitle}</Modal.Headline>
      <Modal.BodyText>{locationWarningDescription}</Modal.BodyText>
      <Modal.Footer withoutTopBorder>
        <HStack role="none" itemsPerRow={2} gap={theme.spacing[4]}>
          <Button
            size={size}
            palette="secondary"
            accessibilityLabel={change}
            accessibilityHint={change}
            onPress={onClose}
          >
            {change}
          </Button>
          <Button
            size={size}
            accessibilityLabel={confirm}
            accessibilityHint={confirm}
            testID="location-warning-modal.confirm"
            onPress={() => restaurantSlug && onConfirm?.({ restaurantId, restaurantSlug, restaurantName })}
          >
            {confirm}
          </Button>
        </HStack>
      </Modal.Footer>
    </View>
  );
}

interface CompleteAddressFormModalProps extends Pick<CompleteAddressFormProps, 'address' | 'onSubmit'> {
  isVisible: boolean;
  isAddingAddress: boolean;
  onRequestClose: () => void;
}

/** Saves a found delivery address, because only a saved address has a menu. */
export function CompleteAddressFormModal({
  address,
  isVisible,
  isAddingAddress,
  onRequestClose,
  onSubmit,
}: CompleteAddressFormModalProps) {
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  return (
    <Modal
      visible={isVisible}
      size={match(['full', 'small'])}
      fitHeight
      accessibilityLabel={formatMessage({ id: 'YhALb7', defaultMessage: 'Complete address form' })}
      onRequestClose={onRequestClose}
    >
      <CompleteAddressFormHeader onGoBack={useModalClearNoticeBannersOnClose(onRequestClose)} />
      <CompleteAddressForm address={address} isLoading={isAddingAddress} onSubmit={onSubmit} />
    </Modal>
  );
}

type CompleteAddressFormProps = Pick<ComponentProps<typeof AddressForm>, 'address' | 'isLoading' | 'onSubmit'>;

/** Asks for what a courier needs to know beyond the street. */
function CompleteAddressForm(props: CompleteAddressFormProps) {
  const { formatMessage } = useIntl();
  const { addresses = [] } = useCustomer().customer;
  return (
    <AddressForm
      {...props}
      customerAddresses={addresses}
      disableAddress
      submitCta={formatMessage({ id: 'ZYFxlp', defaultMessage: 'Save & continue' })}
    />
  );
}

/** This is the space above the form's first label. A larger fade would cover the label. */
const FADE_HEIGHT = theme.spacing[2];

function CompleteAddressFormHeader({ onGoBack }: { onGoBack: () => void }) {
  const { formatMessage } = useIntl();
  return (
    <SafeAreaView edges={['top']} style={styles.header}>
      <Modal.Row style={styles.row}>
        <IconLink
          name="IconArrowLeft"
          palette="muted"
          iconSize={24}
          width={36}
          height={36}
          accessibilityLabel={formatMessage({ id: 'wGeNMD', defaultMessage: 'Return to locations' })}
          onPress={onGoBack}
        />
        <TitleText role="heading" aria-level={2} sizeMatch={['24']} style={styles.title}>
          {formatMessage({ id: 'eNeJwv', defaultMessage: 'Complete your delivery details' })}
        </TitleText>
      </Modal.Row>
      {/* The form fades out below the header. */}
      <View style={styles.fade} />
    </SafeAreaView>
  );
}

const { CREAM } = theme.colors.OPACITY;

const styles = StyleSheet.create({
  header: { zIndex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.spacing[2], paddingVertical: theme.spacing[4] },
  title: { flexShrink: 1 },
  fade: {
    position: 'absolute',
    bottom: -FADE_HEIGHT,
    left: 0,
    right: 0,
    height: FADE_HEIGHT,
    backgroundImage: `linear-gradient(${theme.colors.APP_BACKGROUND}, ${CREAM.TRANSPARENT})`,
    pointerEvents: 'none',
  },
});
