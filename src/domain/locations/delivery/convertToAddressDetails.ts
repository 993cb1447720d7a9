import { formatGoogleAddress } from '@/common/text/formatGoogleAddress';
import type { AddressFragment } from '@/order-api/documents/CustomerData.generated';

import type { AddressDetails } from '../DeliveryAddress';

/** A saved address as the search takes it. */
export function convertToAddressDetails(address: AddressFragment): AddressDetails {
  return {
    ...address,
    addressId: address.id,
    name: address.name ?? '',
    formattedAddress: formatGoogleAddress(address),
  };
}
