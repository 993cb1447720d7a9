import { useNavigation, useRoute } from 'expo-router';
import { useNavigationState } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent } from 'react';

import { Content } from './Content';
import { keepOneMenu } from './keepOneMenu';
import { MenuContentLoading } from './MenuContentLoading';
import type { OpenMenu } from './OpenMenu';

/** The menu, once it is the only one that is open. */
export function MenuContentReady(menu: OpenMenu) {
  const navigation = useNavigation();
  const { key } = useRoute();
  const screens = keepOneMenu(
    useNavigationState(({ routes }) => routes),
    key,
  );
  const hasEarlierMenu = screens !== undefined;

  const closeEarlierMenu = useEffectEvent(() => {
    const stack = navigation.getState();
    if (!stack || !screens) return;
    const payload = { ...stack, routes: screens, index: screens.length - 1 };
    navigation.dispatch({ type: 'RESET', target: stack.key, payload });
  });
  useEffect(() => {
    if (hasEarlierMenu) closeEarlierMenu();
  }, [hasEarlierMenu]);

  return hasEarlierMenu ? <MenuContentLoading /> : <Content {...menu} />;
}
