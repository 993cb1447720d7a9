import { useNavigationContainerRef } from 'expo-router';

/** A route or group by its name, with what is open inside it; without that, its first screen. */
interface Screen {
  name: string;
  params?: Readonly<Record<string, string>>;
  state?: { routes: Screen[] };
}

/** Replaces everything that is open: every screen not named is dropped. */
export function useNavigationReset(): (state: { index: number; routes: Screen[] }) => void {
  const navigation = useNavigationContainerRef();
  return (state) => {
    // The router wraps the root layout's screens into one of its own.
    const layout = navigation.getRootState().routes[0]?.state;
    if (layout?.stale !== false) return;
    navigation.dispatch({ type: 'RESET', target: layout.key, payload: { ...layout, ...state } });
  };
}
