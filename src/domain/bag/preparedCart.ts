import { getDeliveryInput } from '@/domain/cart/cartRules';
import type {
  AvailableWantedTimeFragment,
  CartLedgerFragment,
  CartLineItemFragment,
  DeliveryOrderDetailFragment,
} from '@/order-api/documents/Cart.generated';
import { getOrderType } from '@/order-api/order-status/orderStatus';
import {
  type DeliveryOrderDetailInput,
  DeliveryPreferenceType,
  type Order,
  OrderType,
} from '@/order-api/schemaTypes.generated';

import type { BagCartEssentialDataFragment } from './BagCart.generated';
import { getMaxTipAmount } from './tips';
import { mapWantedTimes, type WantedTime } from './wantedTimes';

export interface BagLineItem extends CartLineItemFragment {
  product: CartLineItemFragment['product'] & Partial<BagCartEssentialDataFragment['lineItems'][number]['product']>;
}

/** The fields that the bag reads of an order. A placed order has fewer of them than a cart. */
interface BagOrder extends Partial<Pick<Order, 'id' | 'orderType' | 'canTrackOrderStatus'>> {
  restaurant?: Partial<BagCartEssentialDataFragment['restaurant']>;
  deliveryOrderDetail?: DeliveryOrderDetailFragment | null;
  lineItems?: readonly BagLineItem[];
  ledger?: CartLedgerFragment;
  availableWantedTimes?: readonly AvailableWantedTimeFragment[];
}

/** How the courier hands the order over. */
export interface DeliveryPreferences {
  type: DeliveryPreferenceType;
  notes: string;
}

/** An order as the bag shows it. Money is cents. */
export interface PreparedCart {
  /** Empty when there is none. */
  orderId: string;
  /** "pickup", "delivery" or "outpost". */
  orderChannel: string;
  /** The name of the delivery address or, without a delivery, of the restaurant. */
  locationName: string;
  /** The same for the guest, who knows a delivery address without a name by its street. */
  destination: string;
  /** The times on offer, earliest first. The first one means "as soon as possible". */
  wantedTimes: readonly WantedTime[];
  dropoffLocations: readonly { value: string; label: string }[];
  /** The restaurant's hours from UTC. Missing when they aren't known: then the phone's clock counts. */
  utcOffset?: number;
  restaurantId: string;
  restaurantEntityId: string;
  restaurantSlug: string;
  addressId?: string;
  deliveryOrderDetail?: DeliveryOrderDetailFragment;
  deliveryPreferences: DeliveryPreferences;
  deliveryMinSubtotal: number;
  canTrackOrderStatus: boolean;
  lineItems: readonly BagLineItem[];
  ledger?: CartLedgerFragment;
  appliedRewardId?: string;
  showDeliveryFeeDisclosure: boolean;
  showOutpostPriceDifferenciationDisclosure: boolean;
  showDeliveryPriceDifferenciationDisclosure: boolean;
  /** The courier's fee for this order. */
  deliveryFee: number;
  maxTipAmount: number;
}

/** The delivery preferences with the address to which they belong. */
export type AddressPreferences = Pick<PreparedCart, 'addressId' | 'deliveryPreferences'>;

export function prepareCart(order: BagOrder): PreparedCart {
  const { restaurant, ledger } = order;
  const deliveryOrderDetail = order.deliveryOrderDetail ?? undefined;
  const address = deliveryOrderDetail?.address;
  const deliveryAddress = order.orderType === OrderType.Delivery ? address : undefined;
  const locationName = deliveryAddress?.name || (restaurant?.name ?? '');

  return {
    orderId: order.id ?? '',
    orderChannel: getOrderType({ orderType: order.orderType, restaurant }),
    locationName,
    destination: deliveryAddress?.name || deliveryAddress?.street || locationName,
    wantedTimes: mapWantedTimes(order.availableWantedTimes),
    dropoffLocations:
      restaurant?.availableDropOffLocations?.map(({ id, name }) => ({ value: id, label: name.toLowerCase() })) ?? [],
    utcOffset: restaurant?.utcOffset ?? undefined,
    restaurantId: restaurant?.id ?? '',
    restaurantEntityId: String(restaurant?.entityId ?? ''),
    restaurantSlug: restaurant?.slug ?? '',
    addressId: address?.id,
    deliveryOrderDetail,
    deliveryPreferences: {
      type: address?.deliveryPreference ?? DeliveryPreferenceType.LeaveAtDoor,
      notes: address?.notes ?? '',
    },
    deliveryMinSubtotal: restaurant?.deliveryMinSubtotal ?? 0,
    canTrackOrderStatus: order.canTrackOrderStatus ?? false,
    lineItems: order.lineItems ?? [],
    ledger,
    // The API lists an applied reward ahead of all other discounts.
    appliedRewardId: ledger?.discounts[0]?.id ?? undefined,
    showDeliveryFeeDisclosure: restaurant?.showDeliveryFeeDisclosure ?? false,
    showOutpostPriceDifferenciationDisclosure: restaurant?.showOutpostPriceDifferenciationDisclosure ?? false,
    showDeliveryPriceDifferenciationDisclosure: restaurant?.showDeliveryPriceDifferenciationDisclosure ?? false,
    deliveryFee: deliveryOrderDetail?.deliveryFee ?? 0,
    maxTipAmount: getMaxTipAmount(ledger),
  };
}

export const emptyCart: PreparedCart = prepareCart({});

/** Describes the delivery of a paid order; undefined when the order isn't a delivery. */
export function getDeliveryParams(
  orderChannel: string,
  tip: number,
  detail?: DeliveryOrderDetailFragment,
): DeliveryOrderDetailInput | undefined {
  return orderChannel === 'delivery' ? getDeliveryInput({ ...detail, tip }) : undefined;
}
