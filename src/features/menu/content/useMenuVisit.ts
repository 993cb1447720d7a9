import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { useIntl } from 'react-intl';

import { useDeliveryOrderInFlight } from '@/domain/cart/useDeliveryOrderInFlight';
import { useReorderIfRequired } from '@/domain/reorder/starts/useReorderIfRequired';
import { channelMessages } from '@/domain/store/channelMessages';
import { useSetLastInteractedMenuStore } from '@/domain/store/lastInteractedStore';
import { useTrackEventOnFocus } from '@/domain/telemetry/telemetry';
import { telemetryLocationFromInput } from '@/domain/telemetry/telemetryLocationFromInput';
import { trackRadarMenuViewed } from '@/services/geofencing/radar';
import { braze } from '@/services/messaging/braze';
import { useCustomScreenTitle } from '@/ui/headers/routeTitles';

import type { OpenMenu } from './OpenMenu';

/** What goes on behind an open menu: the app remembers its store, and each visit is reported. */
export function useMenuVisit({ restaurantData, deliveryDetailsData, orderChannel, locationName }: OpenMenu) {
  const { formatMessage } = useIntl();
  const isFocused = useIsFocused();
  const { id: restaurantId, name: restaurantName, slug: restaurantSlug } = restaurantData;

  // Whoever leads to a menu or a dish reads from the cache whether the customer has a delivery on its way.
  useDeliveryOrderInFlight();
  useSetLastInteractedMenuStore({ ...deliveryDetailsData, restaurantId, restaurantName, restaurantSlug });
  useReorderIfRequired(restaurantSlug, deliveryDetailsData?.addressId);
  useTrackEventOnFocus({ name: 'menu.view', payload: { restaurant: telemetryLocationFromInput(restaurantData) } });
  useCustomScreenTitle(formatMessage(channelMessages.title, { order_channel: orderChannel, location: locationName }));

  const reportVisit = useEffectEvent(() => {
    braze.logCustomEvent('menu.view');
    trackRadarMenuViewed(restaurantSlug);
  });
  useEffect(() => {
    if (isFocused) reportVisit();
  }, [isFocused]);
}
