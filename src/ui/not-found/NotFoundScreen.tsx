import { useIsFocused, useLocalSearchParams, usePathname, useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { useTrackEffect } from '@/domain/telemetry/telemetry';
import { useResponsive } from '@/plinth/theme';

import { LoadingAnimation } from '../loading/LoadingAnimation';
import { useMenuRedirectQuery } from './MenuRedirect.generated';
import { NotFoundView } from './NotFoundView';
import { usePermanentRedirects } from './usePermanentRedirects';

/** Gets every address that no route knows. Some lead on all the same. */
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
  // Its mark is where that of the starting app was, and where that of a tab will be.
  return hasMoved || mayBeMenu ? <LoadingAnimation withNavbarOffset={isXS} /> : <NotFoundView />;
}

/** A path of one segment may name a restaurant. */
function getRestaurantSlug(pathname: string): string | undefined {
  return /^\/?([^/]+)$/.exec(pathname)?.[1];
}

/**
 * Leads on to the menu of the restaurant with this slug, if there is one. True until it is known that there is none:
 * a restaurant that was found still needs a moment until its menu is open.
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
