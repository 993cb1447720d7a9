/*
 * Lists suggested addresses as pressable rows, in the given order, and marks in each the parts
 * that match.
 */
import type { DeliveryAddressPrediction } from '@/domain/locations/DeliveryAddressPrediction';
import { Location } from '@/features/addresses/location-rows/Location';
import { getSubstringsByPositions } from '@/plinth/links';

import { DeliveryAddressesList } from './DeliveryAddressesList';

interface LocationSearchPredictionAddressesListProps {
  addresses: readonly DeliveryAddressPrediction[];
  /** With the id of the suggested place. */
  onPress: (id: string) => void;
}

/** The addresses that a typed text may mean. */
export function LocationSearchPredictionAddressesList({
  addresses,
  onPress,
}: LocationSearchPredictionAddressesListProps) {
  // Matches are cut from the address and not from the name, so their positions must count within
  // the address string. A press hands back only the id, so the caller must look up whatever else
  // it needs.
  return (
    <DeliveryAddressesList>
      {addresses.map(({ id, name, address, matchedSubstrings = [] }) => (
        <Location.SearchAddress
          key={id}
          name={name}
          address={address}
          highlights={getSubstringsByPositions(address, matchedSubstrings)}
          onPress={() => onPress(id)}
        />
      ))}
    </DeliveryAddressesList>
  );
}
