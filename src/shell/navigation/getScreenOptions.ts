import type { NativeStackNavigationOptions } from 'expo-router';

import type { RouteTitles } from '@/ui/headers/routeTitles';
import { CONTENT_WITHOUT_BG_STYLES } from '@/ui/headers/screenOptions';

import type { ScreenEntry } from './screens';

/** What a screen changes about its stack's options. It names nothing else, or that would hide the stack's value. */
export function getScreenOptions(
  { title, headerShown, isTransparent, isAlwaysOverlay }: ScreenEntry,
  titles: RouteTitles,
  match: <Value>(values: readonly Value[]) => Value,
): NativeStackNavigationOptions {
  return {
    ...(title && { title: titles[title] }),
    ...(headerShown && { headerShown: match(headerShown) }),
    ...(isTransparent && { contentStyle: CONTENT_WITHOUT_BG_STYLES }),
    ...(isAlwaysOverlay && { presentation: 'transparentModal' }),
  };
}
