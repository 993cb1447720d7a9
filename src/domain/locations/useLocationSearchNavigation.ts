import { useLocalSearchParams, useRouter } from 'expo-router';

import { useNavigateToMenu } from '@/domain/navigation/useNavigateToMenu';
import type { OrderChannel } from '@/domain/store/OrderChannel';

import { getLocationOrderChannel } from './getLocationOrderChannel';
import type { LocationSearchContext } from './machine/LocationSearchContext';

/** Where a chosen location leads, unless the screen that runs the search has plans of its own. */
export function useLocationSearchNavigation() {
  const router = useRouter();
  const { category } = useLocalSearchParams<{ category?: string }>();
  const navigateToMenu = useNavigateToMenu();

  return {
    navigateToLocation({ activeLocation }: Pick<LocationSearchContext, 'activeLocation'>): void {
      if (!activeLocation) return;
      // A recent restaurant may be chosen while another channel is searched.
      const orderType = getLocationOrderChannel(activeLocation);
      navigateToMenu({ orderType, restaurantSlug: activeLocation.restaurantSlug, category });
    },
    navigateToDeliveryLocation({ deliveryLocation }: Pick<LocationSearchContext, 'deliveryLocation'>): void {
      if (!deliveryLocation) return;
      const { addressId } = deliveryLocation;
      navigateToMenu({ orderType: 'delivery', deliveryOrderDetail: { addressId }, category });
    },
    /** Whoever comes back, or opens the link elsewhere, finds the same channel. */
    setOrderChannelParams(orderChannel?: OrderChannel): void {
      router.setParams({ orderChannel });
    },
  };
}
