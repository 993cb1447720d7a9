import { useNavigation, useRoute } from 'expo-router';
import { useLayoutEffect } from 'react';

/** The menu tab's routes of menus. Those that a link from outside opens have other names, in a stack of their own. */
const menuRoutes = ['[restaurantSlug]/menu/index', 'delivery/[addressId]/menu/index'];

/**
 * Leading to a menu can leave an earlier one open below. The one that was opened last then stays alone; going back
 * would otherwise lead from restaurant to restaurant.
 */
export function useOnlyOpenMenu(): void {
  const navigation = useNavigation();
  const { key } = useRoute();
  useLayoutEffect(() => {
    const stack = navigation.getState();
    const menus = stack?.routes.filter(({ name }) => menuRoutes.includes(name)) ?? [];
    const latest = menus.at(-1);
    if (!stack || menus.length < 2 || latest?.key !== key) return;
    navigation.dispatch({ type: 'RESET', target: stack.key, payload: { ...stack, index: 0, routes: [latest] } });
  }, [navigation, key]);
}
