import type { Store } from './LastInteractedStoreMachine';
import { useSendStore } from './useSendStore';

/** For a menu: the customer deals with its store now. Until that is known, the one before stays. */
export function useSetLastInteractedMenuStore(store: Store = {}): void {
  useSendStore('SET_LAST_INTERACTED_MENU_STORE', store, { pause: !store.restaurantSlug && !store.addressId });
}
