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
 * goes on. It knows how far it was scrolled.
 */
export function keepOneMenu<Screen extends Route>(screens: readonly Screen[], key: string): Screen[] | undefined {
  const [earlier, later] = screens.filter(({ name }) => menuRoutes.includes(name)).slice(-2);
  if (!earlier || later?.key !== key) return undefined;
  const { restaurantSlug, addressId, category } = later.params ?? {};
  const isSameStore = earlier.params?.restaurantSlug === restaurantSlug && earlier.params?.addressId === addressId;
  const menu = isSameStore && !category ? { ...earlier, params: later.params } : later;
  return [...screens.slice(0, screens.indexOf(earlier)), menu, ...screens.slice(screens.indexOf(later) + 1)];
}
