import { useIsFocused, useLocalSearchParams, useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';
import { defineMessage, useIntl } from 'react-intl';

import { openUrl } from '@/device/links/openUrl';
import { useDismissModals } from '@/domain/navigation/navigationReset';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { useContactUs } from '@/features/support-chat/useContactUs';

const failureText = defineMessage({
  id: 'sw2Emc',
  defaultMessage: 'Something went wrong, try again in a few moments...',
});

/** The functions that lead from the home screen to everything but ordering. */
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
    navigateToLoyalty() {
      track('home.loyalty.cta_tapped');
      router.navigate('/rewards');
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
      await openUrl(rateOrderSurveyUrl, formatMessage(failureText));
    },
  };
}

export type HomeNavigation = ReturnType<typeof useHomeNavigation>;

/** Opens the support contact when a link to home has the parameter `chat`, once for each link. */
export function useOpenChatFromHomeScreen(): void {
  const router = useRouter();
  const { chat = 'false' } = useLocalSearchParams<{ chat?: string }>();
  const contactUs = useContactUs('home');
  const isFocused = useIsFocused();
  const wasAsked = useRef(false);

  const follow = useEffectEvent(() => {
    if (chat !== 'false') {
      wasAsked.current = true;
      // A screen can't change its address while it is still opening.
      setTimeout(() => router.setParams({ chat: 'false' }));
    } else if (wasAsked.current) {
      wasAsked.current = false;
      // The address has to change first. With the old one, the way back would open the contact again.
      setTimeout(contactUs);
    }
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: each new value is a question of its own.
  useEffect(() => {
    if (isFocused) follow();
  }, [isFocused, chat]);
}
