import { useNavigationContainerRef, useRouter } from 'expo-router';

import { useNavigateBack, useNavigationReset } from '@/domain/navigation/navigationReset';

import { reorderLogger } from '../reorderLogger';

const paths = {
  ReorderActiveBagWarning: '/reorder-active-bag-warning',
  ReorderConfirmLocation: '/reorder-confirm-location',
  ReorderChangeLocation: '/reorder-change-location',
  ReorderConflictReview: '/reorder-conflict-review',
} as const;

type StoreId = string | null | undefined;

/** The functions that open the screens of a reorder, and that leave them. */
export function useReorderNavigation() {
  const router = useRouter();
  const navigation = useNavigationContainerRef();
  const resetNavigation = useNavigationReset();
  const navigateBack = useNavigateBack();

  const navigateTo = (screen: keyof typeof paths, params?: { referrer: string }) => {
    reorderLogger.info(`Navigate to ${screen}`);
    router.navigate({ pathname: paths[screen], params });
  };
  const replaceWith = (screen: keyof typeof paths, params?: { referrer: string }) => {
    reorderLogger.info(`Replace with ${screen}`);
    router.replace({ pathname: paths[screen], params });
  };
  const getReferrerParams = ({ referrer }: { referrer?: string } = {}) => (referrer ? { referrer } : undefined);

  return {
    checkIfAtMenu() {
      const route = navigation.getCurrentRoute() as { name: string } | undefined;
      return Object.values<string | undefined>(menuRoutes).includes(route?.name);
    },
    navigateToActiveBagWarning: () => navigateTo('ReorderActiveBagWarning'),
    navigateToConfirmLocation: (options?: { referrer?: string }) =>
      navigateTo('ReorderConfirmLocation', getReferrerParams(options)),
    navigateToChangeLocation: () => navigateTo('ReorderChangeLocation'),
    navigateToConflictReview: () => navigateTo('ReorderConflictReview'),
    replaceWithConfirmLocation: (options?: { referrer?: string }) =>
      replaceWith('ReorderConfirmLocation', getReferrerParams(options)),
    replaceWithChangeLocation: () => replaceWith('ReorderChangeLocation'),
    replaceWithConflictReview: () => replaceWith('ReorderConflictReview'),
    dismissReorder() {
      reorderLogger.info('Dismiss Reorder');
      navigateBack();
    },
    /** Opens the bag, above the menu of its store. */
    finishReorder(restaurantSlug: StoreId, addressId: StoreId) {
      reorderLogger.info('Reset To Bag', restaurantSlug, addressId);
      resetNavigation(getMenuState({ restaurantSlug, addressId }, { withBag: true }));
    },
    dismissReorderNewMenu(restaurantSlug: StoreId, addressId: StoreId) {
      reorderLogger.info('Reset to Menu', restaurantSlug, addressId);
      resetNavigation(getMenuState({ restaurantSlug, addressId }));
    },
    dismissReorderToMenu(restaurantSlug: StoreId, addressId: StoreId) {
      reorderLogger.info('Dismiss Reorder to Menu');
      resetNavigation(getMenuState({ restaurantSlug, addressId }));
    },
    dismissReorderHome: () => router.dismissTo('/'),
  };
}

interface Store {
  restaurantSlug?: string | null;
  addressId?: string | null;
}

const menuRoutes = {
  forDelivery: 'delivery/[addressId]/menu/index',
  forRestaurant: '[restaurantSlug]/menu/index',
} as const;

function getMenuRoute({ restaurantSlug, addressId }: Store) {
  if (addressId) return { name: menuRoutes.forDelivery, params: { addressId } };
  if (restaurantSlug) return { name: menuRoutes.forRestaurant, params: { restaurantSlug } };
  return { name: 'locations/index' };
}

/** Gives the screens that are open after a reorder: a store's menu or the search, with or without the bag. */
function getMenuState(store: Store, { withBag = false } = {}) {
  const menu = { name: '(tabs)', state: { routes: [{ name: '(menu)', state: { routes: [getMenuRoute(store)] } }] } };
  const bag = { name: '(modals)', state: { routes: [{ name: 'bag/index' }] } };
  return withBag ? { index: 1, routes: [menu, bag] } : { index: 0, routes: [menu] };
}
