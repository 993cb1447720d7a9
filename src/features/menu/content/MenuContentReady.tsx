import { useNavigation, useRoute } from 'expo-router';
import { useNavigationState } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent, useState } from 'react';

import { waitForReplacedPages } from '@/device/links/keepHistoryInStep';
import { useAreDietaryPreferencesAwaited } from '@/domain/dietary-preferences/dietaryPreferencesState';
import { checkIfMenu } from '@/domain/navigation/navigationReset';
import { useHasBeen } from '@/ui/page/useHasBeen';

import { useMenuReorderRailOrders } from '../order-again/useMenuReorderRailOrders';
import { Content } from './Content';
import { MenuContentLoading } from './MenuContentLoading';
import type { OpenMenu } from './OpenMenu';

/** Shows the menu, once no other menu is open below it. */
export function MenuContentReady(menu: OpenMenu) {
  const navigation = useNavigation();
  const { key } = useRoute();
  const steps = keepOneMenu(
    useNavigationState(({ routes }) => routes),
    key,
  );
  const hasEarlierMenu = steps !== undefined;
  const [isReplacing, setIsReplacing] = useState(false);
  const { isFetchingMostRecentOrders, mostRecentLineItems } = useMenuReorderRailOrders(menu.restaurantData.id);
  // An open menu stays when a customer signs in.
  const hasAwaitedPreferences = useHasBeen(!useAreDietaryPreferencesAwaited());

  const closeEarlierMenu = useEffectEvent(() => {
    const stack = navigation.getState();
    if (!stack || !steps) return;
    for (const routes of steps) {
      const payload = { ...stack, routes, index: routes.length - 1 };
      navigation.dispatch({ type: 'RESET', target: stack.key, payload });
    }
    setIsReplacing(true);
    void waitForReplacedPages().then(() => setIsReplacing(false));
  });
  useEffect(() => {
    if (hasEarlierMenu) closeEarlierMenu();
  }, [hasEarlierMenu]);

  // The menu waits for the customer's earlier dishes, which come first, and for the warnings about allergens. Both would
  // push dishes down.
  const isLoading = isFetchingMostRecentOrders || !hasAwaitedPreferences;
  if (hasEarlierMenu || isReplacing || isLoading) return <MenuContentLoading />;
  return <Content {...menu} recentLineItems={mostRecentLineItems} />;
}

interface Route {
  key: string;
  name: string;
  params?: Readonly<{ restaurantSlug?: string; addressId?: string; category?: string }>;
}

/**
 * Removes the earlier of two open menus when the later one has this key. Otherwise, going back would lead from
 * restaurant to restaurant. For the same store, the earlier screen stays instead, since it remembers its scroll
 * position. When nothing lies below the earlier menu, the search between the two stays, or the browser's Back would
 * leave the site.
 *
 * Gives the open screens after each step. A browser remembers them for each page of its history, also those of the
 * earlier menu. So it first goes back to that page, and replaces it.
 */
export function keepOneMenu<Screen extends Route>(screens: readonly Screen[], key: string): Screen[][] | undefined {
  const [earlier, later] = screens.filter(({ name }) => checkIfMenu(name)).slice(-2);
  if (!earlier || later?.key !== key) return undefined;
  const { restaurantSlug, addressId, category } = later.params ?? {};
  const isSameStore = earlier.params?.restaurantSlug === restaurantSlug && earlier.params?.addressId === addressId;
  const menu = isSameStore && !category ? { ...earlier, params: later.params } : later;
  const below = screens.slice(0, screens.indexOf(earlier));
  const between = screens.slice(screens.indexOf(earlier) + 1, screens.indexOf(later));
  const kept = [...(below.length > 0 ? below : between), menu, ...screens.slice(screens.indexOf(later) + 1)];
  const replacing = kept.map((_, index) => kept.slice(0, index + 1)).slice(below.length);
  return [[...below, earlier], ...replacing];
}
