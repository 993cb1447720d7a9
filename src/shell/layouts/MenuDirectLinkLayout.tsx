import { Stack } from 'expo-router';

import { DEFAULT_SCREEN_OPTIONS } from '@/ui/headers/screenOptions';

import { renderScreen } from './renderScreen';

/** For menus that a link from outside opened. */
export function MenuDirectLinkLayout() {
  return <Stack screenLayout={renderScreen} screenOptions={DEFAULT_SCREEN_OPTIONS} />;
}
