import { Stack } from 'expo-router';

import { DEFAULT_SCREEN_OPTIONS } from '@/ui/headers/screenOptions';

/** For menus that a link from outside opened. */
export function MenuDirectLinkLayout() {
  return <Stack screenOptions={DEFAULT_SCREEN_OPTIONS} />;
}
