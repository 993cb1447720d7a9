/*
 * Draws the root stack of the app and mounts the hooks that must run for as long as it is on
 * screen. The hooks sit beside the stack rather than in a screen, so going from one screen to
 * another doesn't restart them. One of them yields the setter for the title, which goes down to
 * the screens through a context.
 */
import { Stack } from 'expo-router';
import { StatusBar } from 'expo-status-bar';

import { useRadarNotificationOpened } from '@/domain/notifications/radarNotifications';
import { useBrazeGenericDeepLinkingEvent } from '@/domain/notifications/useBrazeGenericDeepLinkingEvent';
import {
  useInitialOrderPaymentState,
  useReturnToOtherBrowser,
  useStripeDeepLink,
} from '@/domain/payments/useInitialOrderPaymentState';
import { useTrackSignInSuccess } from '@/domain/session/useTrackSignInSuccess';
import { useScrollKeys } from '@/plinth/focus/useScrollKeys';
import { useResponsive } from '@/plinth/theme';
import { ScreenTitleContext } from '@/ui/headers/routeTitles';
import {
  CONTENT_WITH_BG_COLOR_STYLES,
  CONTENT_WITHOUT_BG_STYLES,
  DEFAULT_SCREEN_OPTIONS,
} from '@/ui/headers/screenOptions';
import { NoticeBannersOverlay } from '@/ui/notice-banners/NoticeBannersOverlay';

import { useQuickActions } from './effects/useQuickActions';
import { renderNavbar } from './layouts/renderNavbar';
import { renderScreen } from './layouts/renderScreen';
import { useCancelReorderOnModalExit } from './navigation/useCancelReorderOnModalExit';
import { useCloseNoticeBannersOnModalExit } from './navigation/useCloseNoticeBannersOnModalExit';
import { useDocumentTitle } from './navigation/useDocumentTitle';
import { usePageFocus } from './navigation/usePageFocus';
import { usePostLoginRedirect } from './navigation/usePostLoginRedirect';
import { useTrackRoutes } from './navigation/useTrackRoutes';

/** Draws the screens with the notice banners above, and runs the effects that follow the guest between screens. */
export function RouterStack() {
  // Picks the first value on phones and the second on wider screens. The modals group is thus a
  // modal with a background on a phone, and a transparent one without a background elsewhere,
  // which leaves the screen below visible.
  const { match } = useResponsive();

  const setScreenTitle = useDocumentTitle();
  usePageFocus();
  useScrollKeys();
  useTrackRoutes();
  // React runs the effects of children before those of their parent, so the stack's own effects
  // have run when a tap that started the app navigates from here.
  useQuickActions();
  useCloseNoticeBannersOnModalExit();
  useCancelReorderOnModalExit();
  useInitialOrderPaymentState();
  useReturnToOtherBrowser();
  useStripeDeepLink();
  useTrackSignInSuccess();
  usePostLoginRedirect();
  useRadarNotificationOpened();
  useBrazeGenericDeepLinkingEvent();

  // The overlay follows the stack because later siblings are drawn above earlier ones. The title
  // comes after the spread, so it wins over one in the defaults.
  return (
    <ScreenTitleContext value={setScreenTitle}>
      <Stack screenLayout={renderScreen} screenOptions={{ ...DEFAULT_SCREEN_OPTIONS, title: 'Ostrel' }}>
        <Stack.Screen name="(tabs)" />
        <Stack.Screen name="(auth)" options={{ presentation: 'modal' }} />
        <Stack.Screen
          name="(modals)"
          options={{
            presentation: match(['modal', 'transparentModal']),
            contentStyle: match([CONTENT_WITH_BG_COLOR_STYLES, CONTENT_WITHOUT_BG_STYLES]),
          }}
        />
        <Stack.Screen name="+not-found" options={{ headerShown: match([false, true]), header: renderNavbar }} />
      </Stack>
      <StatusBar style="dark" />
      <NoticeBannersOverlay />
    </ScreenTitleContext>
  );
}
