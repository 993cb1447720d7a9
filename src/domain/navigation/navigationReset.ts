import { type Href, useNavigation, useNavigationContainerRef, useRouter } from 'expo-router';

import { getMenuHref } from './addresses';

/** A route or group by its name, with the screens that are open in it; without these, with its first screen. */
interface Screen {
  name: string;
  params?: Readonly<Record<string, string>>;
  state?: { routes: Screen[] };
}

/** Gives a function that replaces all open screens by the given ones. */
export function useNavigationReset(): (state: { index: number; routes: Screen[] }) => void {
  const navigation = useNavigationContainerRef();
  return (state) => {
    // The router puts the root layout's screens inside a screen of its own.
    const layout = navigation.getRootState().routes[0]?.state;
    if (layout?.stale !== false) return;
    navigation.dispatch({ type: 'RESET', target: layout.key, payload: { ...layout, ...state } });
  };
}

interface Store {
  restaurantSlug?: string | null;
  addressId?: string | null;
}

/** The routes of menus in the menu tab. A menu that an outside link opens has other names, in its own stack. */
const menuRoutes = {
  forDelivery: 'delivery/[addressId]/menu/index',
  forRestaurant: '[restaurantSlug]/menu/index',
} as const;

/** Whether a screen is a menu, by its route's name. */
export const checkIfMenu = (routeName?: string): boolean =>
  Object.values<string | undefined>(menuRoutes).includes(routeName);

function getMenuRoute({ restaurantSlug, addressId }: Store): Screen {
  if (addressId) return { name: menuRoutes.forDelivery, params: { addressId } };
  if (restaurantSlug) return { name: menuRoutes.forRestaurant, params: { restaurantSlug } };
  return { name: 'locations/index' };
}

function getMenuScreens(store: Store, modal?: Screen): { index: number; routes: Screen[] } {
  const menu = { name: '(tabs)', state: { routes: [{ name: '(menu)', state: { routes: [getMenuRoute(store)] } }] } };
  if (!modal) return { index: 0, routes: [menu] };
  return { index: 1, routes: [menu, { name: '(modals)', state: { routes: [modal] } }] };
}

/** Gives a function that replaces all open screens by a store's menu, or by the search, and by a modal above it, if any. */
export function useResetToMenu(): (store: Store, modal?: Screen) => void {
  const resetNavigation = useNavigationReset();
  return (store, modal) => resetNavigation(getMenuScreens(store, modal));
}

/** Functions that let a screen go which stays open on Back. */
export const heldScreens = new Set<() => void>();

/** Gives a function that closes all screens above the tabs. */
export function useDismissModals(): () => void {
  const router = useRouter();
  const navigation = useNavigationContainerRef();
  return () => {
    if (!router.canDismiss()) return;
    // The router tells a held screen too late: the next one is open by then, above a second copy of the tabs.
    for (const letGo of heldScreens) letGo();
    // The router puts these screens inside one of its own. Without a target, only the topmost stack would close.
    navigation.dispatch({ type: 'POP_TO_TOP', target: navigation.getRootState().routes[0]?.state?.key });
  };
}

/**
 * Gives a function that replaces all open screens by the bag above a store's menu. The menu first opens above the earlier
 * screens, as the browser's Back leads to it there. It then removes an earlier menu from the browser's history.
 */
export function useResetToBag(): (store: Store) => void {
  const router = useRouter();
  const dismissModals = useDismissModals();
  const navigation = useNavigationContainerRef();
  const rootNavigation = useNavigation('/');
  return (store) => {
    const layout = navigation.getRootState().routes[0]?.state;
    if (layout?.stale !== false) return;
    const menu = getMenuHref(store.addressId ? { addressId: store.addressId } : store);
    dismissModals();
    if (menu) router.navigate(menu);
    const payload = { ...layout, ...getMenuScreens(store, { name: 'bag/index' }) };
    // The modal that calls this is closed by now. The router would ignore what it dispatches.
    rootNavigation.dispatch({ type: 'RESET', target: layout.key, payload });
  };
}

type RootState = ReturnType<ReturnType<typeof useNavigationContainerRef>['getRootState']>;

/** When a link has opened a modal, the home screen is below it, although the guest has never been there. */
function checkIfHomeIsBelow(root: RootState): boolean {
  // The router wraps the root layout's screens in its own layout.
  const [tabs, modals] = root.routes[0]?.state?.routes.slice(-2) ?? [];
  if (modals?.state?.index) return false;
  const tab = tabs?.state?.routes[tabs.state.index ?? 0]?.name;
  return !tab || tab === '(home)';
}

/** Gives a function that tells whether the open modal has only the home screen below it. */
export function useCheckIfHomeIsBelow(): () => boolean {
  const navigation = useNavigationContainerRef();
  return () => checkIfHomeIsBelow(navigation.getRootState());
}

/**
 * Gives a function that leaves the screen: for the one below it, or for home when a link opened it first. With a
 * `pageBefore`, that one comes in place of home.
 */
export function useNavigateBack(pageBefore?: Href): () => void {
  const router = useRouter();
  const checkIfFirst = useCheckIfHomeIsBelow();
  return () => {
    const isFirst = pageBefore !== undefined && checkIfFirst();
    if (router.canGoBack() && !isFirst) router.back();
    else router.dismissTo(pageBefore ?? '/');
  };
}
