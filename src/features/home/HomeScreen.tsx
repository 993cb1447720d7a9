import { useIsFocused } from 'expo-router';
import { useEffect } from 'react';

import { useOtaOnScreenFocus } from '@/domain/app-updates/useOtaOnScreenFocus';
import { useIsLoggedIn } from '@/domain/session/useIsLoggedIn';
import { braze } from '@/services/messaging/braze';

import { HomeScreenContent } from './HomeScreenContent';

export function HomeScreen() {
  const isFocused = useIsFocused();
  const isLoggedIn = useIsLoggedIn();
  useOtaOnScreenFocus();

  useEffect(() => {
    if (isFocused) braze.logCustomEvent('home.viewed', { isLoggedIn });
  }, [isFocused, isLoggedIn]);

  return <HomeScreenContent />;
}
