import { useIsFocused, useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { useMenuRedirectQuery } from './MenuRedirect.generated';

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
