import { useNavigation, useRoute } from 'expo-router';
import { useNavigationState } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent } from 'react';

import { useMenuReorderRailOrders } from '../order-again/useMenuReorderRailOrders';
import { Content } from './Content';
import { MenuContentLoading } from './MenuContentLoading';
import type { OpenMenu } from './OpenMenu';

/** The menu, once it is the only one that is open. */
export function MenuContentReady(menu: OpenMenu) {
  const navigation = useNavigation();
  const { key } = useRoute();
  const screens = keepOneMenu(
    useNavigationState(({ routes }) => routes),
    key,
  );
  const hasEarlierMenu = screens !== undefined;
  const { isFetchingMostRecentOrders, mostRecentLineItems } = useMenuReorderRailOrders(menu.restaurantData.id);

  const closeEarlierMenu = useEffectEvent(() => {
    const stack = navigation.getState();
    if (!stack || !screens) return;
    const payload = { ...stack, routes: screens, index: screens.length - 1 };
    navigation.dispatch({ type: 'RESET', target: stack.key, payload });
  });
  useEffect(() => {
    if (hasEarlierMenu) closeEarlierMenu();
  }, [hasEarlierMenu]);

  // What a customer had before stands first: it must not push the dishes down later.
  if (hasEarlierMenu || isFetchingMostRecentOrders) return <MenuContentLoading />;
  return <Content {...menu} recentLineItems={mostRecentLineItems} />;
}

interface Route {
  key: string;
  name: string;
  params?: Readonly<{ restaurantSlug?: string; addressId?: string; category?: string }>;
}

/** The menu tab's routes of menus. Those that a link from outside opens have other names, in a stack of their own. */
const menuRoutes = ['[restaurantSlug]/menu/index', 'delivery/[addressId]/menu/index'];

/**
 * The screens of the menu tab with the later of two menus in place of the earlier, when the later is that of the key:
 * going back would lead from restaurant to restaurant otherwise. For the same store again, the earlier screen itself
 * goes on. It knows how far it was scrolled. A menu that a link opened has nothing below it: there the search between the
 * two stays, or the browser's way back would lead off the site.
 */
export function keepOneMenu<Screen extends Route>(screens: readonly Screen[], key: string): Screen[] | undefined {
  const [earlier, later] = screens.filter(({ name }) => menuRoutes.includes(name)).slice(-2);
  if (!earlier || later?.key !== key) return undefined;
  const { restaurantSlug, addressId, category } = later.params ?? {};
  const isSameStore = earlier.params?.restaurantSlug === restaurantSlug && earlier.params?.addressId === addressId;
  const menu = isSameStore && !category ? { ...earlier, params: later.params } : later;
  const below = screens.slice(0, screens.indexOf(earlier));
  const between = screens.slice(screens.indexOf(earlier) + 1, screens.indexOf(later));
  return [...(below.length > 0 ? below : between), menu, ...screens.slice(screens.indexOf(later) + 1)];
}
