import { useRouter } from 'expo-router';

import { getMenuHref } from '@/domain/navigation/addresses';
import { useLastInteractedStore } from './lastInteractedStore';
import { useIsCustomerAddress } from './useIsCustomerAddress';

/** Gives a function that opens the menu of the customer's last-used store, or else the search for a store. */
export function useNavigateToLastInteractedStore({ isInsideModal = false } = {}): () => void {
  const router = useRouter();
  const { restaurantSlug, addressId } = useLastInteractedStore() ?? {};
  const isCustomerAddress = useIsCustomerAddress(addressId);

  return () => {
    const href = getMenuHref({ restaurantSlug, addressId: isCustomerAddress ? addressId : undefined }) ?? '/locations';
    if (isInsideModal) router.dismissTo(href);
    else router.navigate(href);
  };
}
