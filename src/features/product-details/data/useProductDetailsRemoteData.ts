import { useClient } from 'urql';

import { useDeliveryMenuContentData, useMenuContentData } from '@/domain/menu/menuData';
import type { OrderChannel } from '@/domain/store/channelMessages';
import { askNetworkInTime } from '@/order-api/requests';
import { CostChannel } from '@/order-api/schemaTypes.generated';

import {
  type ProductDetailsBaseProductQuery,
  ProductDetailsProductForRestaurantDocument,
  type ProductDetailsProductForRestaurantQuery,
  useProductDetailsBaseProductQuery,
  useProductDetailsProductForRestaurantQuery,
} from './ProductDetails.generated';

export type BaseProduct = NonNullable<ProductDetailsBaseProductQuery['baseProduct']>;

export type ProductForRestaurant = NonNullable<ProductDetailsProductForRestaurantQuery['productForRestaurant']>;

interface Options {
  baseProductSlug: string;
  /** The customer's store, if there is one. */
  restaurantId?: string;
  /** Only for a delivery. */
  deliveryAddressId?: string;
}

function getOrderChannel(isOutpost = false, isDelivery = false): OrderChannel {
  if (isOutpost) return 'outpost';
  return isDelivery ? 'delivery' : 'pickup';
}

/** A dish with its general data, and with the price and stock of the customer's store. */
export function useProductDetailsRemoteData({ baseProductSlug, restaurantId = '', deliveryAddressId }: Options) {
  const client = useClient();
  const [baseAnswer] = useProductDetailsBaseProductQuery({
    variables: { slug: baseProductSlug },
    requestPolicy: 'cache-and-network',
  });

  const isDelivery = Boolean(deliveryAddressId);
  // The page has to show the higher price of a delivery, as the guest would otherwise see it only in the bag.
  const costChannel = isDelivery ? CostChannel.DeliveryCostChannel : CostChannel.DefaultCostChannel;
  const variables = { baseProductSlug, restaurantId, costChannel };
  const [productAnswer] = useProductDetailsProductForRestaurantQuery({
    variables,
    requestPolicy: 'cache-and-network',
    pause: !restaurantId,
  });
  // Until the next store's answer arrives, the data belongs to the previous one.
  const asked = productAnswer.operation?.variables;
  const isOwnAnswer = restaurantId !== '' && asked?.restaurantId === restaurantId && asked.costChannel === costChannel;
  const answer = isOwnAnswer ? productAnswer.data : undefined;
  const productForRestaurant = answer?.productForRestaurant ?? undefined;

  const restaurant = useMenuContentData({
    restaurantSlug: productForRestaurant?.restaurant.slug,
    requestPolicy: 'cache-first',
  });
  const delivery = useDeliveryMenuContentData({ addressId: deliveryAddressId, requestPolicy: 'cache-first' });
  const { restaurantData } = restaurant;
  const { deliveryDetailsData } = delivery;
  const address = deliveryDetailsData?.addressName || deliveryDetailsData?.shortAddress;

  return {
    isFetching:
      (!baseAnswer.data && baseAnswer.fetching) ||
      (!answer && productAnswer.fetching) ||
      restaurant.isFetching ||
      delivery.isFetching,
    baseProduct: baseAnswer.data?.baseProduct ?? undefined,
    productForRestaurant,
    /** The request has failed, so the app can't tell whether the store sells the dish. */
    hasProductError: isOwnAnswer && !answer && productAnswer.error !== undefined,
    /** Whether data is missing because a request has failed. Otherwise there is none. */
    hasError: (!baseAnswer.data && baseAnswer.error !== undefined) || delivery.hasError,
    /** Asks again whether the store sells the dish. The page shows the answer, too. */
    fetchProductForRestaurant: () =>
      askNetworkInTime<ProductDetailsProductForRestaurantQuery>(client, ProductDetailsProductForRestaurantDocument, {
        variables,
      }),
    orderChannel: getOrderChannel(restaurantData?.isOutpost, isDelivery),
    locationName: (isDelivery ? address : restaurantData?.name) ?? '',
    restaurantData,
    deliveryDetailsData,
  };
}
