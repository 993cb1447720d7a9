interface Store {
  restaurantSlug?: string | null;
  addressId?: string | null;
}

function getMenuRoute({ restaurantSlug, addressId }: Store) {
  if (addressId) return { name: 'delivery/[addressId]/menu/index', params: { addressId } };
  if (restaurantSlug) return { name: '[restaurantSlug]/menu/index', params: { restaurantSlug } };
  return { name: 'locations/index' };
}

/** Everything that is open once a reorder has ended: a store's menu, or the search for one, with or without the bag. */
export function getMenuState(store: Store, { withBag = false } = {}) {
  const menu = { name: '(tabs)', state: { routes: [{ name: '(menu)', state: { routes: [getMenuRoute(store)] } }] } };
  const bag = { name: '(modals)', state: { routes: [{ name: 'bag/index' }] } };
  return withBag ? { index: 1, routes: [menu, bag] } : { index: 0, routes: [menu] };
}
