/*
 * Shows the possible outcomes of a search for a delivery address: the customer's saved addresses,
 * suggestions for the typed text, or the message that no restaurant delivers there. The components
 * read the search actor's context through selectors and act on it through the setters of
 * useLocationSearchHelpers, so the state of the search lives in the actor and not here. The last
 * outcome has two layouts, a modal for phones and a column for wider windows, which get the same
 * address and the same two callbacks.
 */
import { useSelector } from '@xstate/react';
import { useIsFocused } from 'expo-router';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useIsRadarUsed } from '@/domain/addresses/useIsRadarUsed';
import { useCustomer } from '@/domain/customer/customer';
import { convertToAddressDetails } from '@/domain/locations/delivery/existingDeliveryAddress';
import type { LocationSearchActorRef } from '@/domain/locations/machine/locationSearchMachine';
import type { DeliveryAddressPrediction } from '@/domain/locations/predictionTexts';
import { useLocationSearchHelpers } from '@/domain/locations/useLocationSearchHelpers';
import { AddressRows } from '@/features/addresses/location-rows/AddressRows';
import { Location } from '@/features/addresses/location-rows/Location';
import { Button } from '@/plinth/buttons';
import { Illus404 } from '@/plinth/illustrations';
import { Image } from '@/plinth/images';
import { getSubstringsByPositions } from '@/plinth/links';
import { Modal } from '@/plinth/modals';
import { HStack } from '@/plinth/stacks';
import { BodyText } from '@/plinth/text';
import { theme, useResponsive } from '@/plinth/theme';

import { useMapCover } from './LateMap';

interface SearchProps {
  /**
   * The actor is the one link between these components and the search, so siblings have to be
   * given the same one.
   */
  locationSearchActorRef: LocationSearchActorRef;
}

/** The customer's saved addresses. */
export function SavedAddresses(props: SearchProps) {
  // A customer without a list of addresses gets an empty one, and so no rows. The ids for
  // AddressRows are taken from the same array in the same order as the rows, which has to stay so
  // if the list is ever sorted or filtered.
  const { addresses = [] } = useCustomer().customer;
  const { setDeliveryCustomerAddress } = useLocationSearchHelpers(props);
  useMapCover();
  return (
    <AddressRows ids={addresses.map(({ id }) => id)}>
      {addresses.map(convertToAddressDetails).map((address) => (
        <Location.SearchAddress
          key={address.addressId}
          name={address.name}
          address={address.formattedAddress}
          onPress={() => setDeliveryCustomerAddress(address)}
        />
      ))}
    </AddressRows>
  );
}

/** The suggestions for a typed address. Radar's contain the whole address; Google's are looked up by their ids. */
export function PredictedAddresses(props: SearchProps) {
  const isRadarUsed = useIsRadarUsed();
  // Selecting just the predictions spares this component a render when another part of the context
  // changes.
  const addresses = useSelector(props.locationSearchActorRef, ({ context }) => context.deliveryAddressPredictions);
  // Both setters are fetched, although one press uses only one of them. Which one fits depends on
  // where the suggestions come from.
  const { setDeliveryPredictionDetails, setDeliveryPredictionPlaceId } = useLocationSearchHelpers(props);
  useMapCover();
  // The branch has to come after all the hooks, since React requires the same hooks in the same
  // order on each render, and isRadarUsed may change between two of them.
  if (isRadarUsed) {
    return <Location.SearchPredictionAddressesList addresses={addresses} onPress={setDeliveryPredictionDetails} />;
  }
  // These suggestions are passed on as an id and a text, not as an object with the details.
  return <LocationSearchPredictionAddressesList addresses={addresses} onPress={setDeliveryPredictionPlaceId} />;
}

interface LocationSearchPredictionAddressesListProps {
  addresses: readonly DeliveryAddressPrediction[];
  /** Is called with the id of the suggested place, and with its whole address. */
  onPress: (id: string, address: string) => void;
}

/** Google's suggestions, with the matching parts highlighted. */
export function LocationSearchPredictionAddressesList({
  addresses,
  onPress,
}: LocationSearchPredictionAddressesListProps) {
  // The positions of the matches are applied to the address, not to the name. Without any, nothing
  // is highlighted. A press reports the description, which can differ from the address on the row.
  // If the description is undefined, the address takes its place.
  return (
    <AddressRows ids={addresses.map(({ id }) => id)}>
      {addresses.map(({ id, name, address, description = address, matchedSubstrings = [] }) => (
        <Location.SearchAddress
          key={id}
          name={name}
          address={address}
          highlights={getSubstringsByPositions(address, matchedSubstrings)}
          onPress={() => onPress(id, description)}
        />
      ))}
    </AddressRows>
  );
}

/** Is shown when no restaurant delivers to the address. The customer can try another address or choose pickup. */
export function LocationSearchDeliveryResultWithoutNearbyStore(props: SearchProps) {
  const { isXS } = useResponsive().currentBreakpoint;
  // Undefined as long as the search has no delivery location. Both layouts accept that and leave
  // the line for the address empty.
  const address = useSelector(props.locationSearchActorRef, ({ context }) => context.deliveryLocation?.address);
  const { searchDeliveryAddresses, setLocationSearchType } = useLocationSearchHelpers(props);
  // Within this function, the name View means the chosen layout and not the View of React Native.
  // Both candidates are defined at the module's level, so their identity is stable between
  // renders. Only crossing the breakpoint mounts a different one.
  const View = isXS
    ? LocationSearchDeliveryResultWithoutNearbyStoreXS
    : LocationSearchDeliveryResultWithoutNearbyStoreSM;
  // Starting over means searching for an empty text, which clears what the customer typed.
  // Choosing pickup changes the type of the search and leaves the text alone.
  return (
    <View
      address={address}
      onStartOver={() => searchDeliveryAddresses('')}
      onOrderPickup={() => setLocationSearchType('pickup')}
    />
  );
}

/**
 * Shared by both layouts, though each uses only a part: the headline and “Close” belong to the
 * phone, the longer text and “Try a new address” to the wider one, and the label for pickup to
 * both.
 */
const noStoreMessages = {
  headline: { id: '0epvqi', defaultMessage: 'Oh no, we’re not delivering to your address' },
  close: { id: '6Sem5L', defaultMessage: 'Close' },
  text: {
    id: 'SvRSK+',
    defaultMessage: 'Either delivery is not available at the moment or we haven’t launched in your area.',
  },
  newAddress: { id: 'rIFTfH', defaultMessage: 'Try a new address' },
  pickup: { id: 'ywlPn0', defaultMessage: 'Order pickup' },
} as const;

interface NoStoreProps {
  address?: string;
  /**
   * Has a different label in each layout, “Close” or “Try a new address”, but the same effect.
   */
  onStartOver: () => void;
  onOrderPickup: () => void;
}

/** The same on phones. The customer leaves it only with its two buttons. */
export function LocationSearchDeliveryResultWithoutNearbyStoreXS({
  address,
  onStartOver,
  onOrderPickup,
}: NoStoreProps) {
  const { formatMessage } = useIntl();
  // Serves as the visible headline and as the modal's name for screen readers. Visibility follows
  // the focus of the screen, because a modal lies above everything: if it stayed open after a
  // navigation, it would cover the next screen.
  const headline = formatMessage(noStoreMessages.headline);
  return (
    <Modal visible={useIsFocused()} animationType="fade" accessibilityLabel={headline}>
      <Modal.Headline style={{ marginTop: theme.spacing[6] }}>{headline}</Modal.Headline>
      <Modal.BodyText>{address}</Modal.BodyText>
      <Modal.Footer withoutTopBorder>
        <HStack role="none" itemsPerRow={2} gap={theme.spacing[4]}>
          <Button size="large" palette="secondary" onPress={onStartOver}>
            {formatMessage(noStoreMessages.close)}
          </Button>
          <Button size="large" onPress={onOrderPickup}>
            {formatMessage(noStoreMessages.pickup)}
          </Button>
        </HStack>
      </Modal.Footer>
    </Modal>
  );
}

/**
 * Part of the page rather than a modal, so it needs no check for focus and leaves the rest of the
 * page usable. The illustration has an empty alt text, as the words below it carry the message.
 */
export function LocationSearchDeliveryResultWithoutNearbyStoreSM({
  address,
  onStartOver,
  onOrderPickup,
}: NoStoreProps) {
  const { formatMessage } = useIntl();
  return (
    <View style={styles.column}>
      <Image source={Illus404} alt="" contentFit="contain" style={styles.picture} />
      <BodyText bold style={styles.text}>
        {address}
      </BodyText>
      <BodyText style={styles.text}>{formatMessage(noStoreMessages.text)}</BodyText>
      <HStack role="none" itemsPerRow={2} gap={theme.spacing[4]}>
        <Button size="large" palette="secondary" style={styles.button} onPress={onStartOver}>
          {formatMessage(noStoreMessages.newAddress)}
        </Button>
        <Button size="large" style={styles.button} onPress={onOrderPickup}>
          {formatMessage(noStoreMessages.pickup)}
        </Button>
      </HStack>
    </View>
  );
}

/**
 * The picture needs its fixed size, since the column centers its children instead of stretching
 * them. Only the wide layout uses these styles.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: theme.spacing[4], padding: theme.spacing[4] },
  picture: { width: 200, height: 200 },
  text: { textAlign: 'center' },
  // With this padding, the labels fit into one line.
  button: { paddingHorizontal: theme.spacing[3] },
});
