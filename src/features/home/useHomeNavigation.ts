import { useRouter } from 'expo-router';

import { useDismissModals } from '@/domain/navigation/useDismissModals';
import { useTelemetry } from '@/domain/telemetry/useTelemetry';

/** The ways out of the home screen that lead past ordering. */
export function useHomeNavigation() {
  const router = useRouter();
  const { track } = useTelemetry();
  const dismissModals = useDismissModals();
  return {
    navigateToAccount: () => {
      track('home.account.cta_tapped');
      router.navigate('/account');
      dismissModals();
    },
  };
}
