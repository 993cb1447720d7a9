/*
 * Turns a location picked in the search into the next step: straight to its menu, or through a
 * review of conflicts first. Both navigate functions pass their location to the same inner
 * function, which decides by the reorder state and the cart. The chosen channel goes into the
 * route's params, not into state of this hook.
 */
import { useLocalSearchParams, useRouter } from 'expo-router';

import { useCart } from '@/domain/cart/useCart';
import { useNavigateToMenu } from '@/domain/navigation/useNavigateToMenu';
import { getReorderDelivery } from '@/domain/reorder/getReorderDelivery';
import { useConflictReview } from '@/domain/reorder/steps/useConflictReview';
import { useReorderState } from '@/domain/reorder/useReorderState';
import type { OrderChannel } from '@/domain/store/OrderChannel';

import { getLocationOrderChannel } from './getLocationOrderChannel';
import type { LocationResult } from './LocationResult';
import type { LocationSearchContext } from './machine/LocationSearchContext';

/** What a location says of the reorder that goes there. */
function getReorderDetails(location: LocationResult) {
  const { restaurantId, restaurantSlug, restaurantName, isDelivery } = location;
  const details = { orderType: getLocationOrderChannel(location), restaurantId, restaurantSlug, restaurantName };
  // Pickup and outpost details end here, so the two delivery fields are absent for them rather
  // than undefined.
  if (!isDelivery) return details;
  const deliveryOrderDetail = getReorderDelivery({
    addressId: location.addressId,
    deliveryFee: location.restaurantDeliveryFee,
    vendor: location.deliveryVendorName,
    vendorRestaurantId: location.deliveryVendorRestaurantId,
  });
  return { ...details, deliveryAddressName: location.name, deliveryOrderDetail };
}

/** Where a chosen location leads, unless the screen that runs the search has plans of its own. */
export function useLocationSearchNavigation() {
  const router = useRouter();
  const { category } = useLocalSearchParams<{ category?: string }>();
  const navigateToMenu = useNavigateToMenu();
  const reviewConflicts = useConflictReview();
  const isReordering = useReorderState().currentStep !== 'idle';
  const { cart, isCartEmpty } = useCart();

  /** Opens the menu; what belongs elsewhere must come along first. */
  function open(location: LocationResult): void {
    const details = getReorderDetails(location);
    // An address id marks the bag as a delivery bag. A bag for address 'a1' matches just a
    // delivery to 'a1'; a pickup at the very same restaurant doesn't match, since the id is set.
    const bagAddressId = cart?.deliveryOrderDetail?.address?.id;
    const isBagHere = location.isDelivery
      ? bagAddressId === location.addressId
      : !bagAddressId && cart?.restaurant.slug === location.restaurantSlug;

    // A running reorder comes first, even when the bag is empty or already belongs here. Without
    // one, a bag for another place goes to the review with its order id.
    if (isReordering) reviewConflicts(details);
    else if (isCartEmpty || isBagHere) navigateToMenu({ ...details, category });
    else reviewConflicts({ ...details, orderId: cart?.id });
  }

  return {
    navigateToLocation({ activeLocation }: Pick<LocationSearchContext, 'activeLocation'>): void {
      // Without a chosen location the call does nothing.
      if (activeLocation) open(activeLocation);
    },
    navigateToDeliveryLocation({ deliveryLocation }: Pick<LocationSearchContext, 'deliveryLocation'>): void {
      if (deliveryLocation) open(deliveryLocation);
    },
    /** Whoever comes back, or opens the link elsewhere, finds the same channel. */
    setOrderChannelParams(orderChannel?: OrderChannel): void {
      router.setParams({ orderChannel });
    },
  };
}
