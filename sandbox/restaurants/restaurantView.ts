import { pictureAddress } from '../kitchen/pictureAddress.ts';
import { productView } from '../kitchen/productView.ts';
import type { ApiContext } from '../order-api/types.ts';
import { formatHours } from './formatHours.ts';
import { utcOffset } from './openingHours.ts';
import type { Restaurant } from './restaurant.ts';

function menuView({ id, menu }: Restaurant, context: ApiContext) {
  return {
    __typename: 'Menu',
    id,
    categories: menu.map((category) => ({
      __typename: 'MenuCategory',
      ...category,
      products: () => category.products.map((product) => productView(product, context)),
    })),
  };
}

/** The order API's `Restaurant`. */
export function restaurantView(restaurant: Restaurant, context: ApiContext) {
  const { closedReason, delivery, isOutpost, sanitaryGrade, warning } = restaurant;
  return {
    __typename: 'Restaurant',
    id: restaurant.id,
    entityId: restaurant.id,
    slug: restaurant.slug,
    name: restaurant.name,
    address: restaurant.address,
    city: restaurant.city,
    state: restaurant.state,
    zipCode: restaurant.zipCode,
    phone: restaurant.phone,
    latitude: restaurant.latitude,
    longitude: restaurant.longitude,
    isOutpost,
    // Outside its hours a restaurant still takes orders, for later.
    isAcceptingOrders: closedReason === null,
    notAcceptingOrdersReason: closedReason,
    hours: () => ({
      formatted: formatHours(restaurant.hours),
      permanent: restaurant.permanentHours,
      store: restaurant.hours,
    }),
    utcOffset: () => utcOffset(restaurant, context.world.clock.now()),
    asset: pictureAddress(context, 'restaurant', restaurant.slug),
    flexMessage: restaurant.flexMessage,
    deliveryFee: delivery?.fee,
    deliveryMinSubtotal: delivery?.minSubtotal,
    sanitaryGradeDisplayText: sanitaryGrade?.text,
    sanitaryGradeUrl: sanitaryGrade?.url,
    showOutpostPriceDifferenciationDisclosure: isOutpost,
    showDeliveryPriceDifferenciationDisclosure: delivery !== null,
    showDeliveryFeeDisclosure: delivery !== null,
    showWarningDialog: warning !== null,
    warningDialogTitle: warning?.title,
    warningDialogDescription: warning?.description,
    warningDialogTimeout: warning?.timeout,
    availableDropOffLocations: restaurant.dropOffLocations,
    menu: () => menuView(restaurant, context),
  };
}
