import { useIsFocused, useLocalSearchParams, usePathname, useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { useTrackEffect } from '@/domain/telemetry/telemetry';
import { useResponsive } from '@/plinth/theme';

import { LoadingAnimation } from '../loading/LoadingAnimation';
import { useMenuRedirectQuery } from './MenuRedirect.generated';
import { NotFoundView } from './NotFoundView';
import { usePermanentRedirects } from './usePermanentRedirects';

/** Handles every address without a route. Some of them have a redirect. */
export function NotFoundScreen() {
  const pathname = usePathname();
  const { isXS } = useResponsive().currentBreakpoint;
  const { restaurantSlug = getRestaurantSlug(pathname), path = pathname } = useLocalSearchParams<{
    restaurantSlug?: string;
    path?: string;
  }>();
  useTrackEffect('app.not_found', { path });

  const hasMoved = usePermanentRedirects();
  const mayBeMenu = useMenuRedirect(hasMoved, { restaurantSlug });
  // The animation is at the same place as in the starting app and in the loading tab.
  return hasMoved || mayBeMenu ? <LoadingAnimation withNavbarOffset={isXS} /> : <NotFoundView />;
}

/** A path with one segment may be a restaurant's slug. */
function getRestaurantSlug(pathname: string): string | undefined {
  return /^\/?([^/]+)$/.exec(pathname)?.[1];
}

/**
 * Opens the menu of the restaurant with this slug, if there is one. Gives true until the app knows that there is none,
 * and also while a found restaurant's menu is opening.
 */
export function useMenuRedirect(pause: boolean, { restaurantSlug = '' }: { restaurantSlug?: string }): boolean {
  const router = useRouter();
  const isFocused = useIsFocused();
  const [{ data, fetching }] = useMenuRedirectQuery({
    variables: { id: restaurantSlug },
    requestPolicy: 'cache-and-network',
    pause: pause || !restaurantSlug,
  });
  const isFound = restaurantSlug !== '' && Boolean(data?.restaurant);

  const openMenu = useEffectEvent(() => {
    router.replace({ pathname: '/[restaurantSlug]/menu', params: { restaurantSlug } });
  });

  useEffect(() => {
    if (isFocused && isFound) openMenu();
  }, [isFocused, isFound]);

  return fetching || isFound;
}
