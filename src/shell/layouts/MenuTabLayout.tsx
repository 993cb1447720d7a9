/*
 * Draws the menu's screens from their table, with the default options unchanged.
 */
import { DEFAULT_SCREEN_OPTIONS } from '@/ui/headers/screenOptions';

import { menuScreens } from '../navigation/screens';
import { ScreenStack } from './ScreenStack';

export function MenuTabLayout() {
  return <ScreenStack screens={menuScreens} screenOptions={DEFAULT_SCREEN_OPTIONS} />;
}
