import { formatGoogleAddress } from '@/common/text/formatGoogleAddress';
import { slugify } from '@/common/text/slugify';

import type { DeliveryAddress } from '../DeliveryAddress';

type AddressTexts = Pick<DeliveryAddress, 'street' | 'city' | 'state' | 'zipCode'>;

const getKey = (address: Partial<AddressTexts>) => slugify(formatGoogleAddress(address));

/** The saved address at the same door: what is written alike but for dots, commas and capitals. */
export function findExistingDeliveryAddress<Saved extends AddressTexts>(
  savedAddresses: readonly Saved[],
  address: Partial<AddressTexts>,
): Saved | undefined {
  return savedAddresses.find((saved) => getKey(saved) === getKey(address));
}
