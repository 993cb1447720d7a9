/*
 * Keeps the routes of the reorder screens in one place and logs the moves to and from them. Steps
 * open through navigateTo when a reorder begins and through replaceWith when it goes on. Leaving
 * either goes back or resets the navigation to a menu or the bag of a given store.
 */
import { useNavigationContainerRef, useRouter } from 'expo-router';

import { checkIfMenu, useNavigateBack, useResetToBag, useResetToMenu } from '@/domain/navigation/navigationReset';

import { reorderLogger } from '../reorderLogger';

const paths = {
  ReorderActiveBagWarning: '/reorder-active-bag-warning',
  ReorderConfirmLocation: '/reorder-confirm-location',
  ReorderChangeLocation: '/reorder-change-location',
  ReorderConflictReview: '/reorder-conflict-review',
} as const;

/**
 * Null and undefined are allowed, since a cart may be missing or have no delivery address.
 */
type StoreId = string | null | undefined;

/** The functions that open the screens of a reorder, and that leave them. */
export function useReorderNavigation() {
  const router = useRouter();
  const navigation = useNavigationContainerRef();
  const resetToMenu = useResetToMenu();
  const resetToBag = useResetToBag();
  const navigateBack = useNavigateBack();

  const navigateTo = (screen: keyof typeof paths, params?: { referrer: string }) => {
    reorderLogger.info(`Navigate to ${screen}`);
    router.navigate({ pathname: paths[screen], params });
  };
  // The new screen takes the place of the current one, so going back doesn't lead to the step just
  // left.
  const replaceWith = (screen: keyof typeof paths, params?: { referrer: string }) => {
    reorderLogger.info(`Replace with ${screen}`);
    router.replace({ pathname: paths[screen], params });
  };
  // Without a referrer, the route gets no params at all rather than an empty one.
  const getReferrerParams = ({ referrer }: { referrer?: string } = {}) => (referrer ? { referrer } : undefined);

  return {
    checkIfAtMenu() {
      // The route is read at the moment of the call, because a late answer may come when the guest
      // is already elsewhere. It can be undefined, hence the optional name.
      const route = navigation.getCurrentRoute() as { name: string } | undefined;
      return checkIfMenu(route?.name);
    },
    navigateToActiveBagWarning: () => navigateTo('ReorderActiveBagWarning'),
    navigateToConfirmLocation: (options?: { referrer?: string }) =>
      navigateTo('ReorderConfirmLocation', getReferrerParams(options)),
    navigateToChangeLocation: () => navigateTo('ReorderChangeLocation'),
    navigateToConflictReview: () => navigateTo('ReorderConflictReview'),
    replaceWithActiveBagWarning: () => replaceWith('ReorderActiveBagWarning'),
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
      resetToBag({ restaurantSlug, addressId });
    },
    // Makes the same reset as dismissReorderToMenu; only the log tells the two apart.
    dismissReorderNewMenu(restaurantSlug: StoreId, addressId: StoreId) {
      reorderLogger.info('Reset to Menu', restaurantSlug, addressId);
      resetToMenu({ restaurantSlug, addressId });
    },
    dismissReorderToMenu(restaurantSlug: StoreId, addressId: StoreId) {
      reorderLogger.info('Dismiss Reorder to Menu');
      resetToMenu({ restaurantSlug, addressId });
    },
    // Closes the screens above home instead of opening another home on top of them.
    dismissReorderHome: () => router.dismissTo('/'),
  };
}
