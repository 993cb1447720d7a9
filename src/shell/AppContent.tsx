/*
 * Starts the work that goes on behind the screens and draws them on a common ground. Telemetry,
 * the customer and the way to end a session are read first, because later calls take them as
 * arguments. Most results of the other hooks are not used here: they are called for what they set
 * in motion. All of them are unmounted together with the screens when `App` switches to a blocking
 * screen.
 */
import { type PropsWithChildren, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { logger } from '@/common/logger/logger';
import { useAppTrackingTransparency } from '@/device/useAppTrackingTransparency';
import { useResetPlacedOrdersCounterOnLogout } from '@/domain/app-state/placedOrdersCounter';
import { useFetchUserCart } from '@/domain/cart/useFetchUserCart';
import { useCustomer } from '@/domain/customer/customer';
import { useCustomerTelemetry } from '@/domain/customer/useCustomerTelemetry';
import { useResetDietaryRestrictionsOnLogout } from '@/domain/dietary-preferences/dietaryPreferencesState';
import { useInitializeDietaryPreferences } from '@/domain/dietary-preferences/useInitializeDietaryPreferences';
import { useEndSession } from '@/domain/identity/useEndSession';
import { useHasUnseenChallenges, useLoyaltyPremiumStatus } from '@/domain/loyalty/loyaltyProfile';
import { useResetLoyaltyOffersOnLogout } from '@/domain/loyalty/offersModal';
import {
  useCancelLiveActivitiesOnLogout,
  useOrderStatusNotificationPreferences,
} from '@/domain/notifications/orderStatusNotifications';
import { usePushNotifications } from '@/domain/notifications/usePushNotifications';
import { useValidOrders } from '@/domain/orders/validOrders';
import { useLocationPermissionTracking } from '@/domain/permissions/useLocationPermissionTracking';
import { useTrackLastInteractedStore } from '@/domain/store/lastInteractedStore';
import { useResetSierraOnLogout } from '@/domain/support/useResetSierraOnLogout';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { useAppsFlyerInitialization } from '@/domain/telemetry/useAppsFlyerInitialization';
import { OtaUpdateDialog } from '@/features/app-updates/OtaUpdateDialog';
import { useRegisterApiErrorTracker } from '@/order-api/errors/useRegisterApiErrorTracker';
import { useRegisterApiLogOutHandler } from '@/order-api/errors/useRegisterApiLogOutHandler';
import { theme } from '@/plinth/theme';
import { UsableNetBanner } from '@/ui/accessibility/UsableNetBanner';

import { useNetworkSubscription } from './effects/networkMonitor';
import { useAccessibilityTracking } from './effects/useAccessibilityTracking';

/** Runs the tasks behind all screens, in this order, and draws the screens. */
export function AppContent({ children }: PropsWithChildren) {
  const { trackEvent } = useTelemetry();
  const { customer } = useCustomer();
  const endSession = useEndSession();

  useCustomerTelemetry();
  useFetchUserCart();
  useNetworkSubscription();
  usePushNotifications();
  useTrackLastInteractedStore();
  useAccessibilityTracking();
  useLocationPermissionTracking();
  useRegisterApiErrorTracker(trackEvent);
  // Gives the order API's side a way to end the session. The handler brings the CSRF token, and
  // `keepScreens` goes with it, because a logout must not cost the guest the open screens.
  useRegisterApiLogOutHandler({
    customerId: customer.id,
    onLoggedOut: (csrfToken) => endSession({ csrfToken, keepScreens: true }),
  });
  // The policy asks for orders from the server, not from a cache. The three calls below with
  // `cache-and-network` accept a cached answer first and refresh it.
  useValidOrders('network-only');
  useInitializeDietaryPreferences();
  // The first argument is a hook call as well. It runs before the outer hook, and neither may
  // become conditional.
  useAppsFlyerInitialization(useAppTrackingTransparency(), customer.trackingUuid);
  useLoyaltyPremiumStatus({ requestPolicy: 'cache-and-network' });
  useHasUnseenChallenges('cache-and-network');
  useOrderStatusNotificationPreferences({ requestPolicy: 'cache-and-network' });
  // Signing out does not unmount the screens, so what belongs to the last customer does not vanish
  // by itself. This hook and the four after it are mounted here to be present at that moment.
  useResetDietaryRestrictionsOnLogout();
  useResetPlacedOrdersCounterOnLogout();
  useResetSierraOnLogout();
  useResetLoyaltyOffersOnLogout();
  useCancelLiveActivitiesOnLogout();
  // With the empty list, the entry is written on mount and not on later renders.
  useEffect(() => logger.debug('App content render'), []);

  return (
    <View testID="app.container" style={[StyleSheet.absoluteFill, styles.ground]}>
      <UsableNetBanner />
      <OtaUpdateDialog />
      {children}
    </View>
  );
}

/**
 * Created once when the module loads, so the theme's color is read at that time.
 */
const styles = StyleSheet.create({ ground: { backgroundColor: theme.colors.APP_BACKGROUND } });
