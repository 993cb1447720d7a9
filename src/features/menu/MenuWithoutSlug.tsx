import { useFocusEffect, useLocalSearchParams, useNavigation, useRouter } from 'expo-router';

import { getMenuHref } from '@/domain/navigation/addresses';
import { checkIfMenu } from '@/domain/navigation/navigationReset';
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
  const closeScreensAbove = useCloseScreensAbove();

  useFocusEffect(() => {
    closeScreensAbove(menu ? checkIfMenu : checkIfSearch);
    router.dismissTo(href);
  });
  return null;
}

const checkIfSearch = (routeName: string) => routeName === 'locations/index';

/**
 * Gives a function that closes the screens above an open menu or search. The tabs do it: when a stack closes its own
 * screens, the router also takes the browser back to the page below them, past the tabs that the guest has seen since.
 */
function useCloseScreensAbove(): (checkIfWanted: (routeName: string) => boolean) => void {
  const navigation = useNavigation();
  return (checkIfWanted) => {
    const stack = navigation.getState();
    const tabs = navigation.getParent()?.getState();
    const index = stack?.routes.findLastIndex(({ name }) => checkIfWanted(name)) ?? -1;
    if (!stack || !tabs || index < 0) return;
    const state = { ...stack, routes: stack.routes.slice(0, index + 1), index };
    const routes = tabs.routes.map((tab) => (tab.state?.key === stack.key ? { ...tab, state } : tab));
    navigation.dispatch({ type: 'RESET', target: tabs.key, payload: { ...tabs, routes } });
  };
}
