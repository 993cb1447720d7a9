import { type Href, useLocalSearchParams, useRouter } from 'expo-router';

import { useTelemetry } from '@/domain/telemetry/telemetry';

import { getCustomizationHref } from './addresses';

interface MenuStore {
  restaurantSlug?: string | null;
  /** "pickup", "outpost" or "delivery". */
  orderChannel: string;
  deliveryDetailsData?: { addressId?: string | null } | null;
}

/** Where an open menu begins, and the functions that lead away from it. */
export function useMenuContentNavigation({ restaurantSlug, orderChannel, deliveryDetailsData }: MenuStore) {
  const router = useRouter();
  const { track } = useTelemetry();
  const { category } = useLocalSearchParams<{ category?: string }>();
  const addressId = orderChannel === 'delivery' ? (deliveryDetailsData?.addressId ?? '') : undefined;

  return {
    defaultActiveTargetId: category,
    changeLocation() {
      track('menu.change_location');
      router.navigate('/locations');
    },
    generateCustomizationHref: (productSlug: string): Href =>
      getCustomizationHref({ restaurantSlug, addressId, productSlug }),
  };
}
