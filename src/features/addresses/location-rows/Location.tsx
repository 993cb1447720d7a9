import { useIntl } from 'react-intl';

import { capitalizeFirstLetter } from '@/common/text/text';
import { getAddressTypeFromAddress } from '@/domain/addresses/rules/AddressFormValues';
import type { DeliveryAddress } from '@/domain/locations/LocationResult';
import type { DeliveryAddressPrediction } from '@/domain/locations/predictionTexts';

import { AddressRows } from './AddressRows';
import { PlaceRow } from './PlaceRow';

/** The rows and lists in which the location search shows delivery addresses. */
export const Location = {
  SearchAddress: LocationSearchAddress,
  SearchPredictionAddressesList: LocationSearchPredictionAddressesList,
};

interface Props {
  /** Radar's suggestions, which contain the whole address. */
  addresses: readonly DeliveryAddressPrediction[];
  onPress: (address: DeliveryAddress) => void;
}

/** Picks the address from a suggestion. */
function getAddress(prediction: DeliveryAddressPrediction): DeliveryAddress {
  const { street = '', city = '', state = '', country = '', zipCode = '', latitude = 0, longitude = 0 } = prediction;
  const { isStreetIncomplete, address: formattedAddress } = prediction;
  return { street, isStreetIncomplete, city, state, country, zipCode, latitude, longitude, formattedAddress };
}

/** The delivery addresses found for a text. */
export function LocationSearchPredictionAddressesList({ addresses, onPress }: Props) {
  return (
    <AddressRows ids={addresses.map(({ id }) => id)}>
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
  /** The customer's own name for a saved address. */
  name?: string;
  /** The address in one line. */
  address: string;
  /** The parts of the address that match the typed text. */
  highlights?: readonly string[];
  onPress: () => void;
}

export const addressIcons = {
  home: 'IconHomeStrokeSm',
  work: 'IconWorkStrokeSm',
  custom: 'IconCustomStrokeSm',
} as const;

/** A row with a delivery address, for the location search. */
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
