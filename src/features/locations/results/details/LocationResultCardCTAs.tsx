/*
 * Draws a row of small buttons to call a location, find the way to it, request a ride there or
 * copy its address. The links and the copied text are all derived from the location on each
 * render, and a button without usable data is left out.
 */
import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { getLocationAddressGeolocationLink } from '@/domain/addresses/getLocationAddressGeolocationLink';
import { useCopyAddress } from '@/domain/addresses/useCopyAddress';
import type { LocationResult } from '@/domain/locations/LocationResult';
import { HStack } from '@/plinth/stacks';
import { theme } from '@/plinth/theme';

import { getFullAddress } from './getFullAddress';
import { getPhoneLink } from './getPhoneLink';
import { getRideRequestLink } from './getRideRequestLink';
import { LocationResultsCardCTAButton } from './LocationResultsCardCTAButton';
import { LocationResultsCardCTALink } from './LocationResultsCardCTALink';
import { messages } from './messages';

/** Ways to reach a location. */
export function LocationResultCardCTAs({ location }: { location: LocationResult }) {
  const { formatMessage } = useIntl();
  // The text is that of the banner which confirms the copying, not the text that is copied.
  const copyAddress = useCopyAddress({
    id: 'location-card-copy-address-banner',
    text: formatMessage(messages.addressCopied),
  });
  // The full address, with city and zip code for a restaurant, so that directions and the copied
  // text name the same place.
  const address = getFullAddress(location);
  // Undefined without an address or coordinates, and then the ride button is not drawn.
  const rideRequest = getRideRequestLink(location);
  return (
    <HStack gap={theme.spacing[2]} style={styles.row}>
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

const styles = StyleSheet.create({ row: { marginVertical: theme.spacing[2] } });
