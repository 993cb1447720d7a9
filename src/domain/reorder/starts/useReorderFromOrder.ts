import { getDeliveryInput } from '@/domain/cart/cartRules';
import { useIsCustomerAddress } from '@/domain/store/useIsCustomerAddress';

import type { ReorderDetails } from '../ReorderDetails';
import { reorderLogger } from '../reorderLogger';
import { useActiveBagWarning, useChangeLocation, useConfirmLocation } from '../steps/openStep';
import { useReorderState } from '../useReorderState';

interface PastOrder {
  id: string;
  orderType?: string | null;
  total?: number | null;
  restaurant: { id: string; slug: string; name: string; isOutpost: boolean };
  deliveryOrderDetail?: {
    address?: { id: string } | null;
    deliveryFee: number;
    tip: number;
    vendor: string;
    vendorRestaurantId: string;
  } | null;
}

/** Gives a function that starts a reorder of a whole past order. */
export function useReorderFromOrder(order: PastOrder | null | undefined): () => void {
  const { hasBag } = useReorderState();
  const deliveryOrderDetail = getDeliveryInput(order?.deliveryOrderDetail);
  const isCustomerAddress = useIsCustomerAddress(deliveryOrderDetail?.addressId);
  const warnOfActiveBag = useActiveBagWarning();
  const changeLocation = useChangeLocation();
  const confirmLocation = useConfirmLocation();

  return () => {
    if (!order) return;
    reorderLogger.info('Start Reorder from Rail', order, hasBag, deliveryOrderDetail?.addressId, isCustomerAddress);
    const { restaurant } = order;
    const details: ReorderDetails = {
      orderId: order.id,
      orderType: restaurant.isOutpost ? 'outpost' : (order.orderType?.toLowerCase() ?? ''),
      deliveryOrderDetail,
      restaurantId: restaurant.id,
      restaurantSlug: restaurant.slug,
      restaurantName: restaurant.name,
      orderTotal: order.total,
      userInitiated: true,
    };
    if (hasBag) warnOfActiveBag(details);
    else if (deliveryOrderDetail && !isCustomerAddress) changeLocation(details);
    else confirmLocation(details);
  };
}
