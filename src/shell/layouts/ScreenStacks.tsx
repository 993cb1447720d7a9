import { type NativeStackNavigationOptions, Slot, Stack, useIsFocused } from 'expo-router';
import type { ReactNode } from 'react';
import { Platform, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { HeaderTitle, type HeaderTitleProps } from '@/plinth/headers/HeaderTitle';
import { useResponsive } from '@/plinth/theme';
import { DefaultHeaderLeft } from '@/ui/headers/DefaultHeaderLeft';
import { HeaderTitleRow } from '@/ui/headers/HeaderItems';
import { useRouteTitles } from '@/ui/headers/routeTitles';
import {
  CONTENT_WITH_BG_COLOR_STYLES,
  DEFAULT_SCREEN_OPTIONS,
  SCREEN_HEADER_OPTIONS,
  SLOT_CONTAINER_STYLES,
} from '@/ui/headers/screenOptions';
import { NoticeBannersOverlay } from '@/ui/notice-banners/NoticeBannersOverlay';

import { getScreenOptions } from '../navigation/getScreenOptions';
import {
  accountScreens,
  authScreens,
  giftScreens,
  menuScreens,
  modalScreens,
  type ScreenEntries,
} from '../navigation/screens';
import { PortalLayer } from '../PortalLayer';
import { renderNavbar } from './renderNavbar';
import { renderScreen } from './renderScreen';

type Props = {
  screens: ScreenEntries;
  screenOptions: NativeStackNavigationOptions;
  /** Draws what goes around each screen. */
  screenLayout?: typeof renderScreen;
};

/**
 * A stack whose screens are described in a table. Routes that aren't in the table only have the stack's options. A
 * screen without a title gets the brand's name, as its header would otherwise show a file name.
 */
export function ScreenStack({ screens, screenOptions, screenLayout = renderScreen }: Props) {
  const titles = useRouteTitles();
  const { match } = useResponsive();
  return (
    <Stack screenLayout={screenLayout} screenOptions={{ title: 'Ostrel', ...screenOptions }}>
      {Object.entries(screens).map(([name, screen]) => (
        <Stack.Screen key={name} name={name} options={getScreenOptions(screen, titles, match)} />
      ))}
    </Stack>
  );
}

/** A stack that opens above the tabs. An iPhone gives it a window of its own, with its own distance from the notch. */
function ModalStack(props: Props) {
  if (Platform.OS !== 'ios') return <ScreenStack {...props} />;
  return (
    <SafeAreaProvider>
      <ScreenStack {...props} screenLayout={renderWithNotices} />
    </SafeAreaProvider>
  );
}

const renderWithNotices = ({ children }: { children: ReactNode }) => (
  <>
    {renderScreen({ children })}
    <OwnNotices />
  </>
);

/** The overlay of the whole app lies below such a window. */
function OwnNotices() {
  return useIsFocused() && <NoticeBannersOverlay />;
}

export function AuthLayout() {
  const { match } = useResponsive();
  return (
    <PortalLayer>
      <ModalStack
        screens={authScreens}
        screenOptions={{
          ...SCREEN_HEADER_OPTIONS,
          headerShown: true,
          header: match([undefined, renderNavbar]),
          presentation: match(['modal', 'transparentModal']),
          contentStyle: CONTENT_WITH_BG_COLOR_STYLES,
        }}
      />
    </PortalLayer>
  );
}

/** The screens above the tabs: pages of one modal on phones, and dialogs over the screen below on wider screens. */
export function ModalsLayout() {
  const { match } = useResponsive();
  return (
    <ModalStack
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

/** The account's stack, the only one whose headers show the screens' titles. */
export function AccountTabLayout() {
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <ScreenStack
      screens={accountScreens}
      screenOptions={{
        ...DEFAULT_SCREEN_OPTIONS,
        ...SCREEN_HEADER_OPTIONS,
        headerShown: isXS,
        headerTitle: renderTitle,
        headerLeft: () => <DefaultHeaderLeft fallbackHref="/account/menu" />,
      }}
    />
  );
}

/** The title isn't a heading here, because the page has a heading with the same text. */
const renderTitle = (title: HeaderTitleProps) => (
  <HeaderTitleRow>
    <HeaderTitle {...title} />
  </HeaderTitleRow>
);

export function GiftCardsTabLayout() {
  const { isXS } = useResponsive().currentBreakpoint;
  return (
    <ScreenStack
      screens={giftScreens}
      screenOptions={{ ...DEFAULT_SCREEN_OPTIONS, ...SCREEN_HEADER_OPTIONS, headerShown: isXS }}
    />
  );
}

export function MenuTabLayout() {
  return <ScreenStack screens={menuScreens} screenOptions={DEFAULT_SCREEN_OPTIONS} />;
}

/** The stack for menus that an outside link has opened. */
export function MenuDirectLinkLayout() {
  return <Stack screenLayout={renderScreen} screenOptions={DEFAULT_SCREEN_OPTIONS} />;
}

/** For a tab with a single screen, which needs no history of its own. */
export function SlotTabLayout() {
  return <View style={SLOT_CONTAINER_STYLES.container}>{renderScreen({ children: <Slot /> })}</View>;
}
