import { usePathname, useSegments } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

interface RouteChange {
  /** The address of the screen, without its query. */
  pathname: string;
  /** The folders and the file of the screen, from the top group down. */
  segments: readonly string[];
}

/** Calls `onChange` with the screen that is open, and with each that follows it. */
export function useRouteObserver(onChange: (change: RouteChange) => void): void {
  const pathname = usePathname();
  const route = useSegments().join('/');
  const report = useEffectEvent(onChange);

  useEffect(() => report({ pathname, segments: route.split('/') }), [pathname, route]);
}
