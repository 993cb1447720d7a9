interface Route {
  key: string;
  name: string;
  params?: Readonly<{ restaurantSlug?: string; addressId?: string; category?: string }>;
}

/** The menu tab's routes of menus. Those that a link from outside opens have other names, in a stack of their own. */
const menuRoutes = ['[restaurantSlug]/menu/index', 'delivery/[addressId]/menu/index'];

/**
 * The screens of the menu tab without the earlier one of two menus, when the later is that of the key. Going back would
 * lead from restaurant to restaurant otherwise. For the same store again, the earlier screen goes on in its place: it
 * knows how far it was scrolled.
 */
export function keepOneMenu<Screen extends Route>(screens: readonly Screen[], key: string): Screen[] | undefined {
  const [earlier, later] = screens.filter(({ name }) => menuRoutes.includes(name)).slice(-2);
  if (!earlier || later?.key !== key) return undefined;
  const position = screens.indexOf(earlier);
  const { restaurantSlug, addressId, category } = later.params ?? {};
  const isSameStore = earlier.params?.restaurantSlug === restaurantSlug && earlier.params?.addressId === addressId;
  if (!isSameStore || category) return screens.slice(position + 1);
  const continued = { ...earlier, params: later.params };
  return [...screens.slice(0, position), continued, ...screens.slice(screens.indexOf(later) + 1)];
}
