import { capitalizeFirstLetter } from '@/common/text/text';
import { type ParsedPayment, parsePayments } from '@/domain/payments/parsePayments';
import { type DeliveryPreferenceType, FlattenedOrderStatuses } from '@/order-api/schemaTypes.generated';

import type { FollowedOrderStatusFragment, OrderStatusInfoQuery, OrderStatusQuery } from './OrderStatus.generated';

/** How an order reaches the guest. */
export type OrderChannel = 'delivery' | 'in-store' | 'outpost' | 'pickup';

type AppOrder = NonNullable<FollowedOrderStatusFragment['order']>;
type InStoreOrder = NonNullable<OrderStatusInfoQuery['inStoreLoyaltyOrder']>;
type AppLineItem = AppOrder['lineItems'][number];

/** A dish on the order's page. Dishes from a restaurant's till have no ids, so they have no buttons. */
export type OrderedLineItem = Partial<Omit<AppLineItem, '__typename' | 'product'>> & {
  product: Partial<Omit<AppLineItem['product'], '__typename'>> & { name: string };
};

/** In cents. An order from a till has a total, but not its parts. */
export interface OrderLedger extends Partial<Omit<AppOrder['ledger'], 'discounts'>> {
  total?: number;
  discounts?: readonly { name: string; amount: number; description?: string | null }[];
}

interface OrderLocation {
  locationName?: string;
  locationAddress?: string;
  locationCity?: string;
  locationState?: string;
  locationZipCode?: string;
  locationLatitude?: number;
  locationLongitude?: number;
}

interface OrderDeliveryAddress {
  hasDeliveryAddress: boolean;
  deliveryAddressName?: string;
  deliveryAddressStreet?: string;
  deliveryAddressSecondaryStreet?: string;
  deliveryAddressCity?: string;
  deliveryAddressState?: string;
  deliveryAddressZipCode?: string;
  deliveryAddressNotes?: string;
  deliveryAddressLatitude?: number;
  deliveryAddressLongitude?: number;
  deliveryAddressType: 'custom' | 'home' | 'work';
  deliveryPreference?: DeliveryPreferenceType;
}

/** What the app knows about a placed order, from the app or from a till. */
export interface OrderFacts extends OrderLocation, OrderDeliveryAddress {
  /** The order API's own record, for ordering everything again; undefined for an order from a till. */
  order?: AppOrder;
  orderId: string;
  /** The number that the restaurant calls out. */
  vendorId?: string;
  restaurantId?: string;
  restaurantEntityId?: string;
  orderType: OrderChannel;
  orderStatus: FlattenedOrderStatuses;
  /** Cents. */
  orderTotal?: number;
  orderWantedTime?: string;
  deliveryEstimatedTime?: string;
  /** The restaurant's hours from UTC. */
  utcOffset?: number;
  dropoffLocation?: string;
  orderLedger: OrderLedger;
  orderLineItems: readonly OrderedLineItem[];
  payments: readonly ParsedPayment[];
  courierDetails?: NonNullable<FollowedOrderStatusFragment['courierDetails']>;
  isInStoreOrder: boolean;
  isPendingFeedback: boolean;
  isTrackable: boolean;
}

interface OrderAnswer {
  orderStatus?: OrderStatusInfoQuery['orderStatus'] | OrderStatusQuery['orderStatus'];
  inStoreLoyaltyOrder?: InStoreOrder | null;
}

/** Reads the order API's answer; undefined when it holds no order that can be shown. */
export function describeOrder({ orderStatus, inStoreLoyaltyOrder }: OrderAnswer): OrderFacts | undefined {
  if (orderStatus?.__typename === 'OrderStatus' && orderStatus.order) {
    const { order, flattenedOrderStatus, courierDetails } = orderStatus;
    const status = inStoreLoyaltyOrder ? FlattenedOrderStatuses.Completed : flattenedOrderStatus;
    if (!status) return undefined;
    return {
      ...describeAppOrder(order),
      payments: parsePayments('payments' in order ? order.payments : undefined),
      courierDetails: courierDetails ?? undefined,
      orderStatus: status,
      isInStoreOrder: Boolean(inStoreLoyaltyOrder),
    };
  }
  return inStoreLoyaltyOrder ? describeInStoreOrder(inStoreLoyaltyOrder) : undefined;
}

function getChannel({ orderType, restaurant }: AppOrder): OrderChannel {
  if (restaurant.isOutpost) return 'outpost';
  if (orderType === 'DELIVERY') return 'delivery';
  return orderType === 'IN_STORE' ? 'in-store' : 'pickup';
}

function describeAppOrder(order: AppOrder) {
  const { restaurant, deliveryOrderDetail } = order;
  const hasDropoffChoice = restaurant.isOutpost && restaurant.availableDropOffLocations.length > 1;
  return {
    ...describeLocation(restaurant),
    ...describeDeliveryAddress(deliveryOrderDetail?.address),
    order,
    orderId: order.id,
    vendorId: order.vendorId ?? undefined,
    restaurantId: restaurant.id,
    restaurantEntityId: restaurant.entityId ?? undefined,
    orderType: getChannel(order),
    orderTotal: order.total,
    orderWantedTime: order.wantedTime ?? undefined,
    deliveryEstimatedTime: deliveryOrderDetail?.estimatedDeliveryTime ?? undefined,
    utcOffset: restaurant.utcOffset ?? undefined,
    dropoffLocation: (hasDropoffChoice && order.dropoffLocation) || undefined,
    orderLedger: order.ledger,
    orderLineItems: order.lineItems,
    isPendingFeedback: order.isPendingFeedback ?? false,
    isTrackable: order.canTrackOrderStatus ?? false,
  };
}

function describeInStoreOrder(order: InStoreOrder): OrderFacts {
  const { restaurant, ledger, lineItems } = order;
  return {
    ...describeLocation(restaurant),
    ...describeDeliveryAddress(null),
    orderId: order.id,
    vendorId: order.vendorId ?? undefined,
    restaurantEntityId: restaurant.entityId,
    orderType: 'in-store',
    orderStatus: FlattenedOrderStatuses.Completed,
    orderTotal: ledger?.total,
    orderWantedTime: order.wantedTime,
    orderLedger: ledger ?? {},
    orderLineItems: lineItems.map(({ name, price, quantity, isCustom, isCustomProduct, asset }) => ({
      quantity,
      isCustom,
      // Tills give prices in dollars.
      perItemCost: Math.round(price * 100),
      product: { name, isCustom: isCustomProduct, asset: asset?.url ? { url: asset.url } : null },
    })),
    payments: [],
    isInStoreOrder: true,
    isPendingFeedback: order.isPendingFeedback ?? false,
    isTrackable: false,
  };
}

function describeLocation(restaurant: AppOrder['restaurant'] | InStoreOrder['restaurant']): OrderLocation {
  return {
    locationName: restaurant.name,
    locationAddress: restaurant.address ?? undefined,
    locationCity: restaurant.city ?? undefined,
    locationState: restaurant.state ?? undefined,
    locationZipCode: restaurant.zipCode ?? undefined,
    locationLatitude: restaurant.latitude ?? undefined,
    locationLongitude: restaurant.longitude ?? undefined,
  };
}

type Address = NonNullable<AppOrder['deliveryOrderDetail']>['address'];

function describeDeliveryAddress(address: Address | undefined): OrderDeliveryAddress {
  const name = address?.name ?? '';
  const type = name === 'home' || name === 'work' ? name : 'custom';
  return {
    hasDeliveryAddress: Boolean(address),
    // Home and work addresses have their type as the name, in lower case. Others have the customer's own name.
    deliveryAddressName: (type === 'custom' ? name : capitalizeFirstLetter(name)) || undefined,
    deliveryAddressStreet: address?.street,
    deliveryAddressSecondaryStreet: address?.secondaryStreet || undefined,
    deliveryAddressCity: address?.city,
    deliveryAddressState: address?.state,
    deliveryAddressZipCode: address?.zipCode,
    deliveryAddressNotes: address?.notes || undefined,
    deliveryAddressLatitude: address?.latitude ?? undefined,
    deliveryAddressLongitude: address?.longitude ?? undefined,
    deliveryAddressType: type,
    deliveryPreference: address?.deliveryPreference ?? undefined,
  };
}
