import type { DeliveryAddress } from '@/domain/locations/DeliveryAddress';
import type { DeliveryAddressPrediction } from '@/domain/locations/DeliveryAddressPrediction';

import { AddressRows } from './AddressRows';
import { LocationSearchAddress } from './LocationSearchAddress';

interface Props {
  /** Those of Radar, which bring the address itself. */
  addresses: readonly DeliveryAddressPrediction[];
  onPress: (address: DeliveryAddress) => void;
}

/** The address alone, whatever else is known of the suggestion. */
function getAddress(prediction: DeliveryAddressPrediction): DeliveryAddress {
  const { street = '', city = '', state = '', country = '', zipCode = '', latitude = 0, longitude = 0 } = prediction;
  return { street, city, state, country, zipCode, latitude, longitude, formattedAddress: prediction.address };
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
