/*
 * Lists saved addresses as pressable rows, in the order in which they are given.
 */
import type { AddressDetails } from '@/domain/locations/DeliveryAddress';
import { Location } from '@/features/addresses/location-rows/Location';

import { DeliveryAddressesList } from './DeliveryAddressesList';

interface LocationSearchAddressesListProps {
  addresses: readonly AddressDetails[];
  onPress: (address: AddressDetails) => void;
}

/** The customer's saved addresses. */
export function LocationSearchAddressesList({ addresses, onPress }: LocationSearchAddressesListProps) {
  // Each row's handler closes over its whole address, so the caller gets the object back and
  // needn't look it up by id.
  return (
    <DeliveryAddressesList>
      {addresses.map((address) => (
        <Location.SearchAddress
          key={address.addressId}
          name={address.name}
          address={address.formattedAddress}
          onPress={() => onPress(address)}
        />
      ))}
    </DeliveryAddressesList>
  );
}
