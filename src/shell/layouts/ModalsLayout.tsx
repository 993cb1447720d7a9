import { useResponsive } from '@/plinth/theme';
import { CONTENT_WITH_BG_COLOR_STYLES, SCREEN_HEADER_OPTIONS } from '@/ui/headers/screenOptions';

import { modalScreens } from '../navigation/screens';
import { renderNavbar } from './renderNavbar';
import { ScreenStack } from './TabStacks';

/** All that opens above the tabs: pages of one modal on phones, each over the screen below on wider screens. */
export function ModalsLayout() {
  const { match } = useResponsive();
  return (
    <ScreenStack
      screens={modalScreens}
      screenOptions={{
        ...SCREEN_HEADER_OPTIONS,
        headerShown: match([false, true]),
        header: match([undefined, renderNavbar]),
        presentation: match(['card', 'transparentModal']),
        contentStyle: CONTENT_WITH_BG_COLOR_STYLES,
      }}
    />
  );
}
