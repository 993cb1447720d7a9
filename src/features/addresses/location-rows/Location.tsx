import { useIntl } from 'react-intl';

import { capitalizeFirstLetter } from '@/common/text/text';
import { getAddressTypeFromAddress } from '@/domain/addresses/rules/AddressFormValues';
import type { DeliveryAddress } from '@/domain/locations/LocationResult';
import type { DeliveryAddressPrediction } from '@/domain/locations/predictionTexts';

import { AddressRows } from './AddressRows';
import { PlaceRow } from './PlaceRow';

/** Delivery addresses as the location search shows them. */
export const Location = {
  SearchAddress: LocationSearchAddress,
  SearchPredictionAddressesList: LocationSearchPredictionAddressesList,
};

interface Props {
  /** Those of Radar, which bring the address itself. */
  addresses: readonly DeliveryAddressPrediction[];
  onPress: (address: DeliveryAddress) => void;
}

/** The address alone, whatever else is known of the suggestion. */
function getAddress(prediction: DeliveryAddressPrediction): DeliveryAddress {
  const { street = '', city = '', state = '', country = '', zipCode = '', latitude = 0, longitude = 0 } = prediction;
  const { isStreetIncomplete, address: formattedAddress } = prediction;
  return { street, isStreetIncomplete, city, state, country, zipCode, latitude, longitude, formattedAddress };
}

/** The delivery addresses found for a text. */
export function LocationSearchPredictionAddressesList({ addresses, onPress }: Props) {
  return (
    <AddressRows>
      {addresses.map((prediction) => (
        <LocationSearchAddress
          key={prediction.id}
          name={prediction.name}
          address={prediction.address}
          onPress={() => onPress(getAddress(prediction))}
        />
      ))}
    </AddressRows>
  );
}

interface LocationSearchAddressProps {
  /** What the customer calls it, when it is a saved one. */
  name?: string;
  /** In one line. */
  address: string;
  /** The pieces of the address that match what was typed. */
  highlights?: readonly string[];
  onPress: () => void;
}

export const addressIcons = {
  home: 'IconHomeStrokeSm',
  work: 'IconWorkStrokeSm',
  custom: 'IconCustomStrokeSm',
} as const;

/** An address to deliver to, as a row of the location search. */
export function LocationSearchAddress({ name, address, ...row }: LocationSearchAddressProps) {
  const { formatMessage } = useIntl();
  return (
    <PlaceRow
      {...row}
      accessibilityLabel={formatMessage({ id: 'kjozsf', defaultMessage: 'Select {address} address' }, { address })}
      accessibilityHint={formatMessage({ id: 'O1fnmW', defaultMessage: 'Selects address' })}
      icon={addressIcons[getAddressTypeFromAddress({ name })]}
      text={name ? `${capitalizeFirstLetter(name)} · ${address}` : address}
    />
  );
}
