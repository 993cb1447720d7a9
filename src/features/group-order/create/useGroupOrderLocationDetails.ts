import { formatGoogleAddress } from '@/common/text/formatGoogleAddress';
import type { OrderChannel } from '@/domain/store/channelMessages';
import type { DeliveryOrderDetailInput } from '@/order-api/schemaTypes.generated';

import { useGroupOrderDeliveryLocationQuery, useGroupOrderRestaurantQuery } from './GroupOrderCreate.generated';

export interface GroupOrderPlace {
  restaurantId?: string;
  /** The id of the customer's address, for a delivery. */
  deliveryAddressId?: string;
}

export interface GroupOrderLocation {
  isFetching: false;
  orderChannel: OrderChannel;
  location: {
    label?: string | null;
    restaurant: { id: string };
    address: string;
    secondaryAddress: string;
  };
  /** Defined only for a delivery. */
  deliveryOrderDetail?: DeliveryOrderDetailInput;
}

/** Reads the details of the order's place; undefined before the host has chosen one, or when it can't be found. */
export function useGroupOrderLocationDetails({
  restaurantId = '',
  deliveryAddressId,
}: GroupOrderPlace): GroupOrderLocation | { isFetching: true } | undefined {
  const isDelivery = deliveryAddressId !== undefined;
  const addressId = deliveryAddressId ?? '';
  const [pickup] = useGroupOrderRestaurantQuery({
    variables: { id: restaurantId },
    requestPolicy: 'cache-first',
    pause: isDelivery || !restaurantId,
  });
  const [delivery] = useGroupOrderDeliveryLocationQuery({
    variables: { addressId, input: { addressId } },
    requestPolicy: 'cache-first',
    pause: !isDelivery,
  });
  if (pickup.fetching || delivery.fetching) return { isFetching: true };

  if (isDelivery) {
    const { address, locationByAddressId: served } = delivery.data ?? {};
    if (!address || served?.__typename !== 'Location') return undefined;
    const { restaurant, vendor } = served;
    return {
      isFetching: false,
      orderChannel: 'delivery',
      location: {
        label: address.name,
        restaurant,
        address: [address.street, address.secondaryStreet].filter(Boolean).join(', '),
        secondaryAddress: formatGoogleAddress({ ...address, street: null }),
      },
      deliveryOrderDetail: {
        addressId,
        deliveryFee: restaurant.deliveryFee,
        tip: 0,
        vendor: vendor?.name ?? '',
        vendorRestaurantId: vendor?.restaurantId ?? '',
      },
    };
  }

  const restaurant = restaurantId ? pickup.data?.restaurant : undefined;
  if (!restaurant) return undefined;
  return {
    isFetching: false,
    orderChannel: restaurant.isOutpost ? 'outpost' : 'pickup',
    location: {
      label: restaurant.name,
      restaurant,
      address: restaurant.address,
      secondaryAddress: formatGoogleAddress(restaurant),
    },
  };
}
