import { usePathname, useRouter } from 'expo-router';

import { useGoOnToDelivery } from '@/domain/cart/useDeliveryOrderInFlight';

import { getMenuHref } from './addresses';
import { useDismissModals } from './navigationReset';

interface MenuTarget {
  /** "pickup", "outpost" or "delivery". */
  orderType?: string;
  restaurantSlug?: string | null;
  deliveryOrderDetail?: { addressId?: string | null; address?: { id: string } | null } | null;
  category?: string;
  referrer?: string;
}

/** Gives a function that opens a store's menu, above nothing but the tabs. The search for a store stays below it. */
export function useNavigateToMenu(): (target: MenuTarget) => void {
  const router = useRouter();
  const isInSearch = usePathname().includes('/locations');
  const dismissModals = useDismissModals();
  const goOnToDelivery = useGoOnToDelivery();

  return ({ orderType, restaurantSlug, deliveryOrderDetail, category, referrer }) => {
    const isForRestaurant = orderType === 'pickup' || orderType === 'outpost';
    const addressId = deliveryOrderDetail?.addressId ?? deliveryOrderDetail?.address?.id;
    const store = isForRestaurant
      ? { restaurantSlug }
      : { addressId: orderType === 'delivery' ? addressId : undefined };
    const href = getMenuHref({ ...store, category, referrer });
    const openMenu = () => {
      if (!href) return;
      if (!isInSearch) dismissModals();
      router.navigate(href);
    };
    if (isForRestaurant) openMenu();
    else void goOnToDelivery(openMenu);
  };
}
