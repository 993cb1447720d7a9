/*
 * Shows the tab bar with and without icons, and the badge alone beside a link. A small wrapper
 * stands in for the router: it keeps the active index, and a press travels from the bar through
 * the emitter to navigateToTab, which sets that index.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Specimen, Specimens } from '../gallery/Specimens';
import { BodyText } from '../text/texts';
import { MainTabBarV2, type MainTabOptions, NavbarLinkBadge } from './MainTabBarV2';

export const title = 'Tab bar';

/**
 * The details entry has no title, so the bar leaves it out although it remains a route.
 */
const screens: Readonly<Record<string, { options: MainTabOptions }>> = {
  home: { options: { title: 'Home', iconName: 'IconHomeStrokeSm', tabBarButtonTestID: 'tab.home' } },
  menu: { options: { title: 'Menu', iconName: 'IconMenuBowl' } },
  details: { options: {} },
  rewards: { options: { title: 'Rewards', iconName: 'IconStarStroke', tabBarButtonTestID: 'tab.rewards' } },
  account: { options: { title: 'Account', iconName: 'IconProfileStroke' } },
};

/**
 * Key and name are the same here, so one string finds the descriptor, the badge and the route.
 */
const routes = Object.keys(screens).map((name) => ({ key: name, name }));

function Example({ descriptors }: { descriptors: typeof screens }) {
  // Counts all routes, hidden ones too: pressing Rewards sets 3, though it is the third tab in
  // sight. The emitter reports nothing as prevented, so each press goes on to navigate.
  const [index, setIndex] = useState(0);
  return (
    <View style={styles.phone}>
      <MainTabBarV2
        state={{ index, routes }}
        descriptors={descriptors}
        emitter={{ emit: () => ({ defaultPrevented: false }) }}
        navigateToTab={(key) => setIndex(routes.findIndex((route) => route.key === key))}
        tabsDisplayingBadge={['rewards']}
      />
    </View>
  );
}

/**
 * The undefined icon comes after the spread, so it replaces the one from the original options.
 */
const withoutIcons = Object.fromEntries(
  Object.entries(screens).map(([name, { options }]) => [name, { options: { ...options, iconName: undefined } }]),
);

export default function TabBarGallery() {
  return (
    <Specimens title="Main tab bar">
      <Specimen label="something new in the rewards">
        <Example descriptors={screens} />
      </Specimen>
      <Specimen label="without icons">
        <Example descriptors={withoutIcons} />
      </Specimen>
      <Specimen label="the badge beside a link">
        <View style={styles.link}>
          <BodyText>Rewards</BodyText>
          <NavbarLinkBadge />
        </View>
      </Specimen>
    </Specimens>
  );
}

const styles = StyleSheet.create({ phone: { width: 358, maxWidth: '100%' }, link: { alignSelf: 'flex-start' } });
