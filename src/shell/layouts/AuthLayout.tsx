/*
 * Draws the sign-in screens from their table as modals that always have a header.
 */
import { useResponsive } from '@/plinth/theme';
import { CONTENT_WITH_BG_COLOR_STYLES, SCREEN_HEADER_OPTIONS } from '@/ui/headers/screenOptions';

import { authScreens } from '../navigation/screens';
import { renderNavbar } from './renderNavbar';
import { ScreenStack } from './TabStacks';

export function AuthLayout() {
  // On phones `header` is undefined, which leaves the stack its native header. Wider screens get
  // the navbar instead, over a transparent modal.
  const { match } = useResponsive();
  return (
    <ScreenStack
      screens={authScreens}
      screenOptions={{
        ...SCREEN_HEADER_OPTIONS,
        headerShown: true,
        header: match([undefined, renderNavbar]),
        presentation: match(['modal', 'transparentModal']),
        contentStyle: CONTENT_WITH_BG_COLOR_STYLES,
      }}
    />
  );
}
