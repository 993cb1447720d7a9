/*
 * Turns a past order into the details of a reorder and hands them to one of three steps: the
 * warning, the search or the question. The address is looked up at render, since that takes a
 * hook, but the cart is read at the press, because the choice depends on what is in it by then.
 */
import { getDeliveryInput } from '@/domain/cart/cartRules';
import { describeCart } from '@/domain/cart/describeCart';
import { useIsCustomerAddress } from '@/domain/store/useIsCustomerAddress';

import type { ReorderDetails } from '../ReorderDetails';
import { reorderLogger } from '../reorderLogger';
import { useActiveBagWarning, useChangeLocation, useConfirmLocation } from '../steps/openStep';
import { useReadCart } from './cartAndMenu';

interface PastOrder {
  id: string;
  orderType?: string | null;
  total?: number | null;
  restaurant: { id: string; slug: string; name: string; isOutpost: boolean };
  deliveryOrderDetail?: {
    address?: { id: string; name?: string | null } | null;
    deliveryFee: number;
    tip: number;
    vendor: string;
    vendorRestaurantId: string;
  } | null;
}

/** Gives a function that starts a reorder of a whole past order, and tells while it finds out how. */
export function useReorderFromOrder(order: PastOrder | null | undefined) {
  const { readCart, isReadingCart: isStartingReorder } = useReadCart();
  const deliveryOrderDetail = getDeliveryInput(order?.deliveryOrderDetail);
  const isCustomerAddress = useIsCustomerAddress(deliveryOrderDetail?.addressId);
  const warnOfActiveBag = useActiveBagWarning();
  const changeLocation = useChangeLocation();
  const confirmLocation = useConfirmLocation();

  const reorder = async (): Promise<void> => {
    if (!order) return;
    const known = await readCart();
    // Undefined covers a failed read, of which `readCart` has told the guest, and a guest who has
    // left. Both end here without a step.
    if (!known) return;
    // An empty group order counts as a bag too, so it gets the warning before a reorder can
    // replace it.
    const hasBag = known.isGroupOrder || !describeCart(known.cart ?? undefined).isCartEmpty;
    reorderLogger.info('Start Reorder from Rail', order, hasBag, deliveryOrderDetail?.addressId, isCustomerAddress);
    const { restaurant } = order;
    const details: ReorderDetails = {
      orderId: order.id,
      orderType: restaurant.isOutpost ? 'outpost' : (order.orderType?.toLowerCase() ?? ''),
      deliveryOrderDetail,
      deliveryAddressName: order.deliveryOrderDetail?.address?.name,
      restaurantId: restaurant.id,
      restaurantSlug: restaurant.slug,
      restaurantName: restaurant.name,
      knownCart: known.cart,
      orderTotal: order.total,
      userInitiated: true,
    };
    // The bag comes first, so an order to an unknown address also gets the warning when there is a
    // bag. Orders without delivery details skip the address check.
    if (hasBag) warnOfActiveBag(details);
    else if (deliveryOrderDetail && !isCustomerAddress) changeLocation(details);
    else confirmLocation(details);
  };
  return { reorder, isStartingReorder };
}
