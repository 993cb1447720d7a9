/*
 * Draws the gift card screens from their table. The stack's headers show at the XS breakpoint
 * only, as `headerShown` comes after both spreads.
 */
import { useResponsive } from '@/plinth/theme';
import { DEFAULT_SCREEN_OPTIONS, SCREEN_HEADER_OPTIONS } from '@/ui/headers/screenOptions';

import { giftScreens } from '../navigation/screens';
import { ScreenStack } from './ScreenStack';

export function GiftCardsTabLayout() {
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <ScreenStack
      screens={giftScreens}
      screenOptions={{ ...DEFAULT_SCREEN_OPTIONS, ...SCREEN_HEADER_OPTIONS, headerShown: isXS }}
    />
  );
}
