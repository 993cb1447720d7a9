import { Stack } from 'expo-router';
import { IntlProvider } from 'react-intl';
import { useOrderAppFonts } from '@/plinth/theme';
import { OrderLaunchDarklyProvider } from '@/domain/flags/OrderLaunchDarklyProvider';
import { EssentialMachinesProvider } from '@/domain/session/EssentialMachinesProvider';
import { TelemetryProvider } from '@/domain/telemetry/TelemetryProvider';
import { ApiClientProvider } from '@/order-api/ApiClientProvider';
import { ModalProvider } from '@/plinth/modals';
import { useResponsive } from '@/plinth/theme';
import { NoticeBannersStackProvider } from '@/plinth/notices';
import { ErrorBoundary } from '@/ui/error/ErrorBoundary';
import { Navbar } from '@/ui/navbar/Navbar';
import { NoticeBannersOverlay } from '@/ui/notice-banners/NoticeBannersOverlay';
import { DEFAULT_SCREEN_OPTIONS } from '@/ui/headers/screenOptions';

export const unstable_settings = { anchor: '(tabs)' };

function Screens() {
  useOrderAppFonts();
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <>
      <Stack screenOptions={DEFAULT_SCREEN_OPTIONS}>
        <Stack.Screen name="(tabs)" />
        <Stack.Screen name="(auth)/join-or-sign-in/index" />
        <Stack.Screen name="(modals)" options={{ presentation: isXS ? 'modal' : 'transparentModal' }} />
        <Stack.Screen name="+not-found" options={{ headerShown: !isXS, header: () => <Navbar /> }} />
      </Stack>
      <NoticeBannersOverlay />
    </>
  );
}

export default function Layout() {
  return (
    <ErrorBoundary>
      <ApiClientProvider>
        <OrderLaunchDarklyProvider>
          <EssentialMachinesProvider>
            <IntlProvider locale="en-US" defaultLocale="en-US">
              <NoticeBannersStackProvider>
                <TelemetryProvider>
                  <ModalProvider>
                    <Screens />
                  </ModalProvider>
                </TelemetryProvider>
              </NoticeBannersStackProvider>
            </IntlProvider>
          </EssentialMachinesProvider>
        </OrderLaunchDarklyProvider>
      </ApiClientProvider>
    </ErrorBoundary>
  );
}
