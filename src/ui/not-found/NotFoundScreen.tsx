import { useLocalSearchParams, usePathname } from 'expo-router';

import { useTrackEffect } from '@/domain/telemetry/useTrackEffect';

import { LoadingAnimation } from '../loading/LoadingAnimation';
import { getRestaurantSlug } from './getRestaurantSlug';
import { NotFoundView } from './NotFoundView';
import { useMenuRedirect } from './useMenuRedirect';
import { usePermanentRedirects } from './usePermanentRedirects';

/** Gets every address that no route knows. Some lead on all the same. */
export function NotFoundScreen() {
  const pathname = usePathname();
  const { restaurantSlug = getRestaurantSlug(pathname), path = pathname } = useLocalSearchParams<{
    restaurantSlug?: string;
    path?: string;
  }>();
  useTrackEffect('app.not_found', { path });

  const hasMoved = usePermanentRedirects();
  const mayBeMenu = useMenuRedirect(hasMoved, { restaurantSlug });
  return hasMoved || mayBeMenu ? <LoadingAnimation /> : <NotFoundView />;
}
