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
  /** Of the customer's store, if there is one. */
  restaurantId?: string;
  /** Only of a delivery. */
  deliveryAddressId?: string;
}

function getOrderChannel(isOutpost = false, isDelivery = false): OrderChannel {
  if (isOutpost) return 'outpost';
  return isDelivery ? 'delivery' : 'pickup';
}

/** A dish as all restaurants cook it, and as the customer's store sells it. */
export function useProductDetailsRemoteData({ baseProductSlug, restaurantId = '', deliveryAddressId }: Options) {
  const client = useClient();
  const [baseAnswer] = useProductDetailsBaseProductQuery({
    variables: { slug: baseProductSlug },
    requestPolicy: 'cache-and-network',
  });

  const isDelivery = Boolean(deliveryAddressId);
  // What a delivery costs more must not show up in the bag only.
  const costChannel = isDelivery ? CostChannel.DeliveryCostChannel : CostChannel.DefaultCostChannel;
  const variables = { baseProductSlug, restaurantId, costChannel };
  const [productAnswer] = useProductDetailsProductForRestaurantQuery({
    variables,
    requestPolicy: 'cache-and-network',
    pause: !restaurantId,
  });
  // Until the next store's answer is there, the last one's is.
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
    /** Nobody knows whether the store sells the dish. */
    hasProductError: isOwnAnswer && !answer && productAnswer.error !== undefined,
    /** The page lacks something because it couldn't be asked for, not because there is none. */
    hasError: (!baseAnswer.data && baseAnswer.error !== undefined) || delivery.hasError,
    /** Asks once more what the store sells. The page shows the answer, too. */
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
