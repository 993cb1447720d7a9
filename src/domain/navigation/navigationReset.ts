import { useNavigationContainerRef, useRouter } from 'expo-router';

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

/** Gives a function that closes all screens above the tabs. */
export function useDismissModals(): () => void {
  const router = useRouter();
  const navigation = useNavigationContainerRef();
  return () => {
    if (!router.canDismiss()) return;
    // The router puts these screens inside one of its own. Without a target, only the topmost stack would close.
    navigation.dispatch({ type: 'POP_TO_TOP', target: navigation.getRootState().routes[0]?.state?.key });
  };
}

/** Gives a function that leaves the screen: for the one below it, or for home when a link opened it first. */
export function useNavigateBack(): () => void {
  const router = useRouter();
  return () => {
    if (router.canGoBack()) router.back();
    else router.dismissTo('/');
  };
}
