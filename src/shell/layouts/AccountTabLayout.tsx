import { useResponsive } from '@/plinth/theme';
import { DefaultHeaderLeft } from '@/ui/headers/DefaultHeaderLeft';
import { DEFAULT_SCREEN_OPTIONS, SCREEN_HEADER_OPTIONS } from '@/ui/headers/screenOptions';

import { accountScreens } from '../navigation/screens';
import { ScreenStack } from './ScreenStack';

export function AccountTabLayout() {
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <ScreenStack
      screens={accountScreens}
      screenOptions={{
        ...DEFAULT_SCREEN_OPTIONS,
        ...SCREEN_HEADER_OPTIONS,
        headerShown: isXS,
        // The only stack whose headers show the screens' titles.
        headerTitle: undefined,
        headerLeft: () => <DefaultHeaderLeft fallbackHref="/account/menu" />,
      }}
    />
  );
}
