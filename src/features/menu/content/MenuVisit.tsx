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

/** In ms. The menu's own pictures load first. */
const PRELOAD_DELAY = 1000;

/**
 * The background work of an open menu: it remembers the store, and reports each visit. It is a component of its own,
 * because it follows the bag, and every change would draw all dishes again.
 */
export function MenuVisit({ restaurantData, deliveryDetailsData, orderChannel, locationName }: OpenMenu) {
  const { formatMessage } = useIntl();
  const isFocused = useIsFocused();
  const { logCustomEvent } = useBraze();
  const { id: restaurantId, name: restaurantName, slug: restaurantSlug } = restaurantData;

  // Other screens read from the cache whether the customer has a delivery on its way. This fetches the answer.
  useDeliveryOrderInFlight();
  useSetLastInteractedMenuStore({ ...deliveryDetailsData, restaurantId, restaurantName, restaurantSlug });
  useReorderIfRequired(restaurantSlug, deliveryDetailsData?.addressId);
  useTrackEventOnFocus({ name: 'menu.view', payload: { restaurant: telemetryLocationFromInput(restaurantData) } });
  useCustomScreenTitle(formatMessage(channelMessages.title, { order_channel: orderChannel, location: locationName }));

  // The guest will probably open a dish next, so its screen is loaded in advance.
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
