import { useFocusEffect, useLocalSearchParams, useRouter } from 'expo-router';

import { getMenuHref } from '@/domain/navigation/addresses';
import { useLastInteractedStore } from '@/domain/store/lastInteractedStore';
import { useIsCustomerAddress } from '@/domain/store/useIsCustomerAddress';

/**
 * The menu tab's first screen. It opens the menu of the customer's last-used store. A second tap must not open that
 * menu again.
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
