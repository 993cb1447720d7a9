import { type BottomTabBarProps, Tabs } from 'expo-router/js-tabs';
import { View } from 'react-native';
import { enableScreens } from 'react-native-screens';

import { A11Y_SELECTORS, getA11ySelector } from '@/common/accessibility/a11ySelectors';
import { webOnlyProps } from '@/device/platform/platform';
import { useHasUnseenChallenges } from '@/domain/loyalty/loyaltyProfile';
import { useTelemetry } from '@/domain/telemetry/telemetry';
import { MainTabBarV2 } from '@/plinth/tab-bar';
import { useResponsive } from '@/plinth/theme';
import { useRouteTitles } from '@/ui/headers/routeTitles';
import { CONTENT_WITH_BG_COLOR_STYLES } from '@/ui/headers/screenOptions';

import { tabs } from '../navigation/screens';
import { renderNavbar } from './renderNavbar';
import { renderScreen } from './renderScreen';

// Without this, a browser only covers the tabs that aren't open, and still calculates their layout.
enableScreens();

/** The app's main places: a bar at the bottom leads to them on phones, the navigation bar on wider screens. */
export function TabsLayout() {
  const { isXS } = useResponsive().currentBreakpoint;
  const titles = useRouteTitles();
  const { track } = useTelemetry();
  const tabsDisplayingBadge = useHasUnseenChallenges() ? ['rewards'] : [];

  const renderTabBar = ({ state, descriptors, emitter, navigateToTab }: BottomTabBarProps) =>
    isXS && (
      <View role="navigation" {...getA11ySelector(A11Y_SELECTORS.TAB_BAR.CONTAINER).props}>
        <MainTabBarV2 {...{ state, descriptors, emitter, navigateToTab, tabsDisplayingBadge }} />
      </View>
    );

  return (
    <Tabs
      // A phone's back button leads to the home tab, a browser's to the page before.
      backBehavior="firstRoute"
      {...webOnlyProps({ backBehavior: 'history' })}
      tabBar={renderTabBar}
      screenLayout={renderScreen}
      screenOptions={{ headerShown: !isXS, header: renderNavbar, sceneStyle: CONTENT_WITH_BG_COLOR_STYLES }}
    >
      {Object.entries(tabs).map(([name, { item }]) => {
        const options = item && {
          title: titles[item.title],
          iconName: item.iconName,
          tabBarButtonTestID: item.testID,
          onPress: () => track(item.event),
        };
        return <Tabs.Screen key={name} name={name} options={options} />;
      })}
    </Tabs>
  );
}
