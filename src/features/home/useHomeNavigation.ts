import { useRouter } from 'expo-router';
import { useIntl } from 'react-intl';

import { openUrl } from '@/device/links/openUrl';
import { useDismissModals } from '@/domain/navigation/navigationReset';
import { useTelemetry } from '@/domain/telemetry/telemetry';

/** The ways out of the home screen that lead past ordering. */
export function useHomeNavigation(orderId?: string, rateOrderSurveyUrl?: string | null) {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const { track } = useTelemetry();
  const dismissModals = useDismissModals();
  const trackBanner = (destination: string) => track('home.banner.cta_tapped', { destination });

  return {
    navigateToAccount() {
      track('home.account.cta_tapped');
      router.navigate('/account');
      dismissModals();
    },
    navigateToSignIn() {
      trackBanner('SignIn');
      router.navigate({ pathname: '/(auth)/join-or-sign-in', params: { redirect: '/' } });
    },
    navigateToOrderStatus() {
      if (!orderId) return;
      trackBanner('OrderStatus');
      router.navigate({ pathname: '/order-status/[orderId]', params: { orderId } });
    },
    async navigateToRateOrder() {
      if (!orderId) return;
      trackBanner('RateOrder');
      if (!rateOrderSurveyUrl) return router.navigate({ pathname: '/feedback/[orderId]', params: { orderId } });
      await openUrl(
        rateOrderSurveyUrl,
        formatMessage({ id: 'sw2Emc', defaultMessage: 'Something went wrong, try again in a few moments...' }),
      );
    },
  };
}

export type HomeNavigation = ReturnType<typeof useHomeNavigation>;
