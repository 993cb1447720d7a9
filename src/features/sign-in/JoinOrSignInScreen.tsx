import { useLocalSearchParams } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { useFeatureFlag } from '@/domain/flags/useFeatureFlag';
import { useRedirectAfterAuthStateChange } from '@/domain/navigation/useRedirectAfterAuthStateChange';
import { useIsLoggedIn } from '@/domain/session/useIsLoggedIn';
import { useNoticeBannersStackContext } from '@/plinth/notices';

import { JoinOrSignInScreenContentEmbeddedFrameFlow } from './embedded/JoinOrSignInScreenContentEmbeddedFrameFlow';
import { JoinOrSignInScreenContentHybridFlow } from './JoinOrSignInScreenContentHybridFlow';

/** Signs a guest in, or makes them a customer, and leads to where they were going. */
export function JoinOrSignInScreen() {
  const { redirect } = useLocalSearchParams<{ redirect?: string }>();
  const isLoggedIn = useIsLoggedIn();
  const isHybridFlow = useFeatureFlag('dezo-2041-auth-hybrid-flow');
  const leave = useEffectEvent(useRedirectAfterAuthStateChange(true));

  useEffect(() => {
    if (isLoggedIn) leave(redirect);
  }, [isLoggedIn, redirect]);

  // A wrong code is old news to whoever has left.
  const { clear } = useNoticeBannersStackContext();
  useEffect(() => clear, [clear]);

  if (isLoggedIn) return null;
  return isHybridFlow ? <JoinOrSignInScreenContentHybridFlow /> : <JoinOrSignInScreenContentEmbeddedFrameFlow />;
}
