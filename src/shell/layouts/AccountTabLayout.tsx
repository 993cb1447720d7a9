/*
 * Draws the account's screens from their table, with headers at the XS breakpoint only.
 */
import { View } from 'react-native';

import { HeaderTitle, type HeaderTitleProps } from '@/plinth/headers/HeaderTitle';
import { useResponsive } from '@/plinth/theme';
import { DefaultHeaderLeft } from '@/ui/headers/DefaultHeaderLeft';
import { DEFAULT_SCREEN_OPTIONS, SCREEN_HEADER_OPTIONS } from '@/ui/headers/screenOptions';

import { accountScreens } from '../navigation/screens';
import { ScreenStack } from './ScreenStack';

/** The only stack whose headers show the screens' titles. */
export function AccountTabLayout() {
  // The settings written after the two spreads win over the shared ones. `renderTitle` is declared
  // further down, which works because it is read when the component renders, after the whole
  // module has run.
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <ScreenStack
      screens={accountScreens}
      screenOptions={{
        ...DEFAULT_SCREEN_OPTIONS,
        ...SCREEN_HEADER_OPTIONS,
        headerShown: isXS,
        headerTitle: renderTitle,
        // Passes the account's menu as the address to fall back on.
        headerLeft: () => <DefaultHeaderLeft fallbackHref="/account/menu" />,
      }}
    />
  );
}

/** No heading: that of the page says the same. */
const renderTitle = (title: HeaderTitleProps) => (
  <View role="banner">
    <HeaderTitle {...title} />
  </View>
);
