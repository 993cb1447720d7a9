import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import type { IconName } from '../icons/allIcons';
import { getTabKeyProps } from '../tabs/getTabKeyProps';
import { COLORS } from '../theme/colors';
import { OPACITY } from '../theme/opacity';
import { MainTabBarItem } from './MainTabBarItem';

/** What a tab's screen says about its place in the bar. */
export type MainTabOptions = {
  /** A tab without one is not in the bar. */
  title?: string;
  iconName?: IconName;
  tabBarButtonTestID?: string;
  tabBarTestID?: string;
  tabBarAccessibilityLabel?: string;
  /** Runs before the tab opens. */
  onPress?: () => void;
};

/** What the router's own emitter can do. The answer to a press says whether a screen prevented what follows it. */
type TabEventEmitter = {
  emit(event: { type: 'tabPress'; target: string; canPreventDefault: true }): object;
  emit(event: { type: 'tabLongPress'; target: string }): object;
};

/** Of the router's own properties for a tab bar those that are read here. */
export type MainTabBarV2Props = ComponentProps<typeof View> & {
  state: { index: number; routes: readonly { key: string; name: string }[] };
  descriptors: Readonly<Record<string, { options: MainTabOptions }>>;
  emitter: TabEventEmitter;
  navigateToTab: (routeKey: string) => void;
  /** The names of the routes with something new. */
  tabsDisplayingBadge?: readonly string[];
};

const MAX_FONT_SCALE = 1.25;

/** The bar at the bottom of a phone's screen. */
export function MainTabBarV2({
  state,
  descriptors,
  emitter,
  navigateToTab,
  tabsDisplayingBadge = [],
  style,
  ...props
}: MainTabBarV2Props) {
  const press = (routeKey: string, onPress: MainTabOptions['onPress']) => {
    const event = emitter.emit({ type: 'tabPress', target: routeKey, canPreventDefault: true });
    if ('defaultPrevented' in event && event.defaultPrevented) return;
    onPress?.();
    navigateToTab(routeKey);
  };

  return (
    <View role="tablist" {...getTabKeyProps({ opens: false })} {...props} style={[styles.bar, style]}>
      {state.routes.map(({ key, name }, index) => {
        const options = descriptors[key]?.options;
        if (!options?.title) return null;
        return (
          <MainTabBarItem
            key={key}
            title={options.title}
            iconName={options.iconName}
            testID={options.tabBarButtonTestID ?? options.tabBarTestID}
            accessibilityLabel={options.tabBarAccessibilityLabel}
            isActive={index === state.index}
            hasBadge={tabsDisplayingBadge.includes(name)}
            maxFontSizeMultiplier={MAX_FONT_SCALE}
            onPress={() => press(key, options.onPress)}
            onLongPress={() => emitter.emit({ type: 'tabLongPress', target: key })}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    backgroundColor: COLORS.APP_BACKGROUND,
    borderTopWidth: 1,
    borderTopColor: OPACITY.DARK_KALE.DARK,
  },
});
