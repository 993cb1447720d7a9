import { useLocalSearchParams, useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useTelemetry } from '@/domain/telemetry/telemetry';

/** For a screen at another address than the sign-in's. Redirects to the sign-in, with all parameters of the address. */
export function useAzureAuthScreenRedirect(): void {
  const router = useRouter();
  const params = useLocalSearchParams();
  const isHybridFlow = useFeatureFlag('dezo-2041-auth-hybrid-flow');
  const { track } = useTelemetry();

  const handOver = useEffectEvent(() => {
    // The embedded sign-in's screen reports its view itself.
    if (isHybridFlow) track('join-or-sign-in.view', { referrer: params.redirect });
    router.replace({ pathname: '/(auth)/join-or-sign-in', params });
  });

  useEffect(() => handOver(), []);
}
