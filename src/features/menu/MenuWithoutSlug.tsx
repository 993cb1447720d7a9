import { Redirect, useLocalSearchParams } from 'expo-router';

import { getMenuHref } from '@/domain/navigation/addresses';
import { useLastInteractedStore } from '@/domain/store/lastInteractedStore';
import { useIsCustomerAddress } from '@/domain/store/useIsCustomerAddress';

/** The menu tab's first screen: it leads to the menu of the store that the customer last dealt with. */
export function MenuWithoutSlug() {
  const { category } = useLocalSearchParams<{ category?: string }>();
  const { restaurantSlug, addressId } = useLastInteractedStore() ?? {};
  const isCustomerAddress = useIsCustomerAddress(addressId);
  const menu = getMenuHref({ restaurantSlug, addressId: isCustomerAddress ? addressId : undefined, category });
  return <Redirect href={menu ?? { pathname: '/locations', params: category ? { category } : {} }} />;
}
