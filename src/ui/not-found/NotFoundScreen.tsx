import { useLocalSearchParams, usePathname } from 'expo-router';

import { hideGiftCardSecrets } from '@/domain/navigation/hideGiftCardSecrets';
import { useTrackEffect } from '@/domain/telemetry/useTrackEffect';
import { useResponsive } from '@/plinth/theme';

import { LoadingAnimation } from '../loading/LoadingAnimation';
import { getRestaurantSlug } from './getRestaurantSlug';
import { NotFoundView } from './NotFoundView';
import { useMenuRedirect } from './useMenuRedirect';
import { usePermanentRedirects } from './usePermanentRedirects';

/** Gets every address that no route knows. Some lead on all the same. */
export function NotFoundScreen() {
  const pathname = usePathname();
  const { isXS } = useResponsive().currentBreakpoint;
  const { restaurantSlug = getRestaurantSlug(pathname), path = pathname } = useLocalSearchParams<{
    restaurantSlug?: string;
    path?: string;
  }>();
  useTrackEffect('app.not_found', { path: hideGiftCardSecrets(path) });

  const hasMoved = usePermanentRedirects();
  const mayBeMenu = useMenuRedirect(hasMoved, { restaurantSlug });
  // Its mark is where that of the starting app was, and where that of a tab will be.
  return hasMoved || mayBeMenu ? <LoadingAnimation withNavbarOffset={isXS} /> : <NotFoundView />;
}
