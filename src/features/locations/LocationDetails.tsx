import { useIsFocused } from 'expo-router';
import { useIntl } from 'react-intl';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { getEnvVars } from '@/common/settings/getEnvVars';
import { formatGoogleAddress } from '@/common/text/formatGoogleAddress';
import { capitalizeFirstLetter } from '@/common/text/text';
import { tryToOpenUrl } from '@/device/links/tryToOpenUrl';
import { getLocationAddressGeolocationLink, useCopyAddress } from '@/domain/addresses/addressActions';
import type { LocationResult } from '@/domain/locations/LocationResult';
import { Button } from '@/plinth/buttons';
import { keyboardScrolling } from '@/plinth/focus/keyboardScrolling';
import type { IconName } from '@/plinth/icons';
import { CloudinaryImage } from '@/plinth/images';
import { TextLink } from '@/plinth/links';
import { getIosModalPresentationConfig } from '@/plinth/modals';
import { useKeptInView } from '@/plinth/notices';
import { HStack } from '@/plinth/stacks';
import { TagAlert } from '@/plinth/tags';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';
import { useInaccessibleElement } from '@/ui/accessibility/useInaccessibleElement';
import { CrashSafeMap } from '@/ui/map/CrashSafeMap';
import { Modal } from '@/ui/modal/Modal';

import { generateMapPinsForLocations } from './LocationSearchMap';
import {
  LOCATION_CARD_IMG_BG_COLOR,
  LOCATION_CARD_IMG_CLOUDINARY_CONFIG_SM,
  LOCATION_RESULTS_CARD_IMG_SIZE_SM,
} from './results-sheet/sizes';

const messages = {
  label: { id: 'cnoNuY', defaultMessage: 'Location details for {name}' },
  orderNow: { id: 'wNXRvw', defaultMessage: 'Order now' },
  orderDelivery: { id: '2111Hu', defaultMessage: 'Order now' },
  scheduleDelivery: { id: 'lcTt3/', defaultMessage: 'Schedule for later' },
  call: { id: 'LGpUo8', defaultMessage: 'Call' },
  directions: { id: 'O+V7gH', defaultMessage: 'Directions' },
  requestRide: { id: 'oRhkjF', defaultMessage: 'Request Uber' },
  copyAddress: { id: '38lVVI', defaultMessage: 'Copy Address' },
  addressCopied: { id: 'Z+/+4A', defaultMessage: 'Address copied to your clipboard' },
} as const;

/** The texts for a location's details and for its card. */
export const locationMessages = {
  estimate: { id: 'bhNz9F', defaultMessage: '{estimate} minutes' },
  closed: { id: 'GLSvgq', defaultMessage: 'Closed' },
} as const;

interface LocationResultCardDetailsModalProps {
  visible: boolean;
  location: LocationResult;
  isLoading?: boolean;
  isDisabled?: boolean;
  onRequestClose: () => void;
  onOrderNowBtnPress: (location: LocationResult, options: { entryPoint: string }) => void;
}

/** The dialog with a location's details. On phones it has buttons for directions and calls; on wider screens, a map. */
export function LocationResultCardDetailsModal({
  visible,
  location,
  isLoading = false,
  isDisabled = false,
  onRequestClose,
  onOrderNowBtnPress,
}: LocationResultCardDetailsModalProps) {
  const { formatMessage } = useIntl();
  const { currentBreakpoint, currentHeight } = useResponsive();
  const { isXS } = currentBreakpoint;
  const isLowDialog = !isXS && currentHeight.isXS;
  // Without this, the dialog would stay above the next screen.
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
      <SafeAreaView edges={['top', 'bottom']} style={isXS ? styles.sheet : styles.fitted}>
        <View style={isXS ? styles.sheet : styles.dialog}>
          {!isXS && <LocationDetailsMap location={location} />}
          <View style={isXS ? styles.sheet : styles.pane}>
            <Modal.CloseBtn onPress={onRequestClose} />
            <ScrollView {...(isLowDialog && keyboardScrolling)} contentContainerStyle={styles.content}>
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

/** A map with the location. It is hidden from screen readers, which read the address. */
function LocationDetailsMap({ location }: { location: LocationResult }) {
  const { lat = Number.NaN, lng = Number.NaN, isDelivery } = location;
  const pins = generateMapPinsForLocations(
    isDelivery
      ? { locationSearchType: 'delivery', deliveryLocation: location }
      : { locationSearchType: 'pickup', locations: { pickup: [location], outpost: [] } },
  );
  return (
    <View {...useInaccessibleElement(true)} style={styles.detailsMapPane}>
      <CrashSafeMap publishableKey={getEnvVars().RADAR_SDK_KEY} pins={pins} region={{ lat, lng, zoom: 14 }} />
    </View>
  );
}

interface LocationDetailsOrderButtonProps {
  location: LocationResult;
  isLoading: boolean;
  isDisabled: boolean;
  onPress: () => void;
}

/** The button that starts an order. A closed restaurant takes none, but a delivery can be ordered for later. */
function LocationDetailsOrderButton({
  location: { isDelivery, isClosed, acceptingOrders = true },
  isLoading,
  isDisabled,
  onPress,
}: LocationDetailsOrderButtonProps) {
  const { formatMessage } = useIntl();
  const deliveryLabel = isClosed ? messages.scheduleDelivery : messages.orderDelivery;
  const restaurantLabel = acceptingOrders ? messages.orderNow : locationMessages.closed;
  return (
    <Button size="large" isLoading={isLoading} disabled={isDisabled || !acceptingOrders} onPress={onPress}>
      {formatMessage(isDelivery ? deliveryLabel : restaurantLabel)}
    </Button>
  );
}

/** Gives "New York, NY 10013"; undefined when a part is missing. A delivery's address already contains it. */
export function getCityLine({ isDelivery, city, state, zipCode }: LocationResult): string | undefined {
  return !isDelivery && city && state && zipCode ? formatGoogleAddress({ city, state, zipCode }) : undefined;
}

/** The location's details in the dialog. */
export function LocationDetails({ location }: { location: LocationResult }) {
  const { name, address, isDelivery, isOutpost, imageUrl, estimatedDeliveryTime: estimate } = location;
  const { acceptingOrders = true, notAcceptingOrdersReason, sanitaryGradeUrl, sanitaryGradeDisplayText } = location;
  const { formatMessage } = useIntl();
  const { match } = useResponsive();
  const { isXS } = useResponsive().currentBreakpoint;
  const size = match([2, 3] as const);
  const apart = { marginBottom: match([theme.spacing[2], 2]) };
  const facts = [
    getCityLine(location),
    location.storeHours,
    estimate && formatMessage(locationMessages.estimate, { estimate }),
    location.flexMessage,
  ].filter(Boolean);
  const grade = !isDelivery && !isOutpost && sanitaryGradeUrl && sanitaryGradeDisplayText && (
    <TextLink sizeMatch={['16']} href={sanitaryGradeUrl} style={styles.grade}>
      {sanitaryGradeDisplayText}
    </TextLink>
  );

  return (
    <>
      {imageUrl && !isOutpost && (
        <CloudinaryImage
          baseUrl={imageUrl}
          config={LOCATION_CARD_IMG_CLOUDINARY_CONFIG_SM}
          alt={name}
          contentFit="cover"
          style={styles.photo}
        />
      )}
      <View style={styles.facts}>
        {name && (
          <BodyText size={match([1, 2] as const)} bold role="heading" aria-level={2} style={apart}>
            {capitalizeFirstLetter(name)}
          </BodyText>
        )}
        {!acceptingOrders && (
          <BodyText size={size} style={[styles.closed, apart]}>
            {formatMessage(locationMessages.closed)}
          </BodyText>
        )}
        {!acceptingOrders && notAcceptingOrdersReason && (
          <View style={apart}>
            <TagAlert palette="caution">{notAcceptingOrdersReason}</TagAlert>
          </View>
        )}
        <BodyText size={size}>{address}</BodyText>
        {facts.map((fact) => (
          <BodyText key={fact} size={size} style={apart}>
            {fact}
          </BodyText>
        ))}
        {isXS && grade}
      </View>
      {isXS ? <LocationResultCardCTAs location={location} /> : grade}
    </>
  );
}

/** Ways to reach a location. */
export function LocationResultCardCTAs({ location }: { location: LocationResult }) {
  const { formatMessage } = useIntl();
  const copyAddress = useCopyAddress({
    id: 'location-card-copy-address-banner',
    text: formatMessage(messages.addressCopied),
  });
  const address = getFullAddress(location);
  const rideRequest = getRideRequestLink(location);
  const row = useKeptInView();
  return (
    <HStack ref={row} gap={theme.spacing[2]} style={styles.row}>
      {location.phone ? (
        <LocationResultsCardCTALink
          label={formatMessage(messages.call)}
          iconName="IconPhone"
          href={getPhoneLink(location.phone)}
        />
      ) : null}
      <LocationResultsCardCTALink
        label={formatMessage(messages.directions)}
        iconName="IconMap"
        href={getLocationAddressGeolocationLink(address)}
      />
      {rideRequest && (
        <LocationResultsCardCTALink label={formatMessage(messages.requestRide)} iconName="IconCar" href={rideRequest} />
      )}
      <LocationResultsCardCTAButton
        label={formatMessage(messages.copyAddress)}
        iconName="IconCopy"
        onPress={() => copyAddress(address)}
      />
    </HStack>
  );
}

/** Gives the link to call a number. Without a country code it is a US number, wherever the phone is. */
export function getPhoneLink(phone: string): string {
  const digits = phone.replace(/\D/g, '');
  // No US area code begins with 1, so a leading 1 is the country code.
  return phone.trim().startsWith('+') ? `tel:+${digits}` : `tel:+1${digits.replace(/^1/, '')}`;
}

type Props = Omit<LocationResultsCardCTAButtonProps, 'onPress'> & { href: string };

/** A button that opens another app, such as the phone's dialer. */
export function LocationResultsCardCTALink({ href, ...props }: Props) {
  return <LocationResultsCardCTAButton {...props} onPress={() => tryToOpenUrl(href)} />;
}

interface LocationResultsCardCTAButtonProps {
  label: string;
  iconName: IconName;
  onPress: () => void;
}

export function LocationResultsCardCTAButton({ label, iconName, onPress }: LocationResultsCardCTAButtonProps) {
  return (
    <Button size="small" palette="secondary" leftIcon={iconName} onPress={onPress}>
      {label}
    </Button>
  );
}

const RIDE_REQUEST_PAGE = 'https://m.uber.com/ul';

/** Gives the link to order a ride from the customer's position; undefined when the location's position isn't known. */
export function getRideRequestLink(location: LocationResult): string | undefined {
  const { address, lat, lng } = location;
  if (!address || lat === undefined || lng === undefined) return undefined;
  const query = [
    'action=setPickup',
    'client_id=ostrel',
    'pickup=my_location',
    `dropoff[formatted_address]=${encodeURIComponent(getFullAddress(location))}`,
    `dropoff[latitude]=${lat}`,
    `dropoff[longitude]=${lng}`,
  ];
  return `${RIDE_REQUEST_PAGE}?${query.join('&')}`;
}

type Address = Pick<LocationResult, 'isDelivery' | 'address' | 'city' | 'state' | 'zipCode'>;

/** Gives the address in one line, for other apps. They need the city, too. */
export function getFullAddress({ isDelivery, address, city, state, zipCode }: Address): string {
  return isDelivery ? address : formatGoogleAddress({ street: address, city, state, zipCode });
}

const styles = StyleSheet.create({
  sheet: { flex: 1 },
  fitted: { flexShrink: 1 },
  dialog: { flexDirection: 'row', flexShrink: 1, height: 550 },
  pane: { width: 375 },
  content: { flexGrow: 1 },
  footer: { paddingTop: theme.spacing[4] },
  detailsMapPane: { flex: 1, borderRightWidth: 1, borderRightColor: theme.colors.DARK_KALE },
  photo: {
    width: '100%',
    height: LOCATION_RESULTS_CARD_IMG_SIZE_SM,
    marginBottom: theme.spacing[4],
    borderRadius: theme.radius.medium,
    backgroundColor: LOCATION_CARD_IMG_BG_COLOR,
  },
  facts: { flexGrow: 1 },
  closed: { color: theme.colors.CAUTION },
  grade: { marginTop: theme.spacing[2] },
  row: { marginVertical: theme.spacing[2] },
});
