import type { AddressFragment } from '@/order-api/documents/CustomerData.generated';

import { checkIfSameFlat } from './flats';

type Place = Pick<AddressFragment, 'name' | 'googlePlaceId' | 'street' | 'secondaryStreet' | 'zipCode'>;
type SavedPlace = Place & { id: string };

interface Comparison<Saved> {
  addresses: readonly Saved[];
  /** Only a saved address has an id. */
  addressToCheck: Place & { id?: string };
}

const writtenParts = ['street', 'secondaryStreet', 'zipCode'] as const;

/** Finds the saved address at the same door. The customer may save one place twice on purpose, under the same name. */
export function getAddressDuplicateByLocation<Saved extends SavedPlace>({
  addresses,
  addressToCheck,
}: Comparison<Saved>): Saved | undefined {
  return addresses.find((saved) => {
    if (saved.id === addressToCheck.id) return false;
    if (saved.name && saved.name === addressToCheck.name) return false;
    // All flats of a house have one place.
    if (saved.googlePlaceId && saved.googlePlaceId === addressToCheck.googlePlaceId) {
      return checkIfSameFlat(saved.secondaryStreet, addressToCheck.secondaryStreet);
    }
    return writtenParts.every((part) => saved[part] === addressToCheck[part]);
  });
}
