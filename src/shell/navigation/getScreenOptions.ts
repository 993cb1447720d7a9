import type { NativeStackNavigationOptions } from 'expo-router';

import type { RouteTitles } from '@/ui/headers/routeTitles';
import { CONTENT_WITHOUT_BG_STYLES } from '@/ui/headers/screenOptions';

import type { ScreenEntry } from './screens';

/** The options by which a screen differs from its stack. Even `undefined` would replace the stack's value. */
export function getScreenOptions(
  { title, headerShown, isTransparent, isAlwaysOverlay }: ScreenEntry,
  titles: RouteTitles,
  match: <Value>(values: readonly Value[]) => Value,
): NativeStackNavigationOptions {
  // On a phone, most dialogs fill the window, so that nothing lies below them.
  const isOverlay = isAlwaysOverlay || match([false, true]);
  return {
    ...(title && { title: titles[title] }),
    ...(headerShown && { headerShown: match(headerShown) }),
    ...(isTransparent && isOverlay && { contentStyle: CONTENT_WITHOUT_BG_STYLES }),
    ...(isAlwaysOverlay && { presentation: 'transparentModal' }),
  };
}
