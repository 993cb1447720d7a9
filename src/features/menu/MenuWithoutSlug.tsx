import { useFocusEffect, useLocalSearchParams, useRouter } from 'expo-router';

import { getMenuHref } from '@/domain/navigation/addresses';
import { useLastInteractedStore } from '@/domain/store/lastInteractedStore';
import { useIsCustomerAddress } from '@/domain/store/useIsCustomerAddress';

/**
 * The menu tab's first screen: it leads to the menu of the store that the customer last dealt with. A second tap on the
 * way here comes when that is open already, and must not open it again.
 */
export function MenuWithoutSlug() {
  const router = useRouter();
  const { category } = useLocalSearchParams<{ category?: string }>();
  const { restaurantSlug, addressId } = useLastInteractedStore() ?? {};
  const isCustomerAddress = useIsCustomerAddress(addressId);
  const menu = getMenuHref({ restaurantSlug, addressId: isCustomerAddress ? addressId : undefined, category });
  const href = menu ?? { pathname: '/locations' as const, params: category ? { category } : {} };

  useFocusEffect(() => router.dismissTo(href));
  return null;
}
