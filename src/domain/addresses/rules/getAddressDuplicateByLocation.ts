import type { AddressFragment } from '@/order-api/documents/CustomerData.generated';

type Place = Pick<AddressFragment, 'name' | 'googlePlaceId' | 'street' | 'secondaryStreet' | 'zipCode'>;
type SavedPlace = Place & { id: string };

interface Comparison<Saved> {
  addresses: readonly Saved[];
  /** It has an id when it is saved already. */
  addressToCheck: Place & { id?: string };
}

const writtenParts = ['street', 'secondaryStreet', 'zipCode'] as const;

/** The saved address at the same door. One place may be saved twice under one name: that is the customer's wish. */
export function getAddressDuplicateByLocation<Saved extends SavedPlace>({
  addresses,
  addressToCheck,
}: Comparison<Saved>): Saved | undefined {
  return addresses.find((saved) => {
    if (saved.id === addressToCheck.id) return false;
    if (saved.name && saved.name === addressToCheck.name) return false;
    if (saved.googlePlaceId && saved.googlePlaceId === addressToCheck.googlePlaceId) return true;
    return writtenParts.every((part) => saved[part] === addressToCheck[part]);
  });
}
