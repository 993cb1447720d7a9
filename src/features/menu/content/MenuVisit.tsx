import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { useIntl } from 'react-intl';

import { useDeliveryOrderInFlight } from '@/domain/cart/useDeliveryOrderInFlight';
import { preloadRoute } from '@/domain/navigation/preloadRoute';
import { useReorderIfRequired } from '@/domain/reorder/starts/useReorderIfRequired';
import { channelMessages } from '@/domain/store/channelMessages';
import { useSetLastInteractedMenuStore } from '@/domain/store/lastInteractedStore';
import { useTrackEventOnFocus } from '@/domain/telemetry/telemetry';
import { telemetryLocationFromInput } from '@/domain/telemetry/telemetryFromInput';
import { trackRadarMenuViewed } from '@/services/geofencing/radar';
import { useBraze } from '@/services/messaging/BrazeProvider';
import { useCustomScreenTitle } from '@/ui/headers/routeTitles';

import type { OpenMenu } from './OpenMenu';

/** The menu's own pictures come first, in ms. */
const PRELOAD_DELAY = 1000;

/**
 * What goes on behind an open menu: the app remembers its store, and each visit is reported. It stands by itself because
 * it follows the bag, which all the menu's dishes would be drawn anew for.
 */
export function MenuVisit({ restaurantData, deliveryDetailsData, orderChannel, locationName }: OpenMenu) {
  const { formatMessage } = useIntl();
  const isFocused = useIsFocused();
  const { logCustomEvent } = useBraze();
  const { id: restaurantId, name: restaurantName, slug: restaurantSlug } = restaurantData;

  // Whoever leads to a menu or a dish reads from the cache whether the customer has a delivery on its way.
  useDeliveryOrderInFlight();
  useSetLastInteractedMenuStore({ ...deliveryDetailsData, restaurantId, restaurantName, restaurantSlug });
  useReorderIfRequired(restaurantSlug, deliveryDetailsData?.addressId);
  useTrackEventOnFocus({ name: 'menu.view', payload: { restaurant: telemetryLocationFromInput(restaurantData) } });
  useCustomScreenTitle(formatMessage(channelMessages.title, { order_channel: orderChannel, location: locationName }));

  // Whoever reads a menu opens a dish next.
  const store = deliveryDetailsData ? 'delivery/[addressId]' : '(customization)/[restaurantSlug]';
  useEffect(() => {
    const preloading = setTimeout(() => preloadRoute(`(modals)/${store}/[productSlug]/index.tsx`), PRELOAD_DELAY);
    return () => clearTimeout(preloading);
  }, [store]);

  const reportVisit = useEffectEvent(() => {
    logCustomEvent('menu.view');
    trackRadarMenuViewed(restaurantSlug);
  });
  useEffect(() => {
    if (isFocused) reportVisit();
  }, [isFocused]);

  return null;
}
