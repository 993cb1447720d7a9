/*
 * Connects the drawing parts of the bar to routes, telemetry and the customer's data. The hooks
 * supply points, bag count and login state, which go down as props; a press comes back up through
 * a handler that tracks the event before it navigates. Focus decides whether the bar is
 * accessible, since screens below the uppermost one stay mounted with a bar of their own.
 */
import { type Href, useIsFocused, useRouter } from 'expo-router';

import { useLoyaltyAvailablePoints } from '@/domain/loyalty/loyaltyProfile';
import { useDismissModals } from '@/domain/navigation/navigationReset';
import { useIsLoggedIn } from '@/domain/session/authState';
import { useNavigateToLastInteractedStore } from '@/domain/store/useNavigateToLastInteractedStore';
import { useTelemetry } from '@/domain/telemetry/telemetry';

import { useBagCount } from '../../domain/cart/useCart';
import { useInaccessibleElement } from '../accessibility/useInaccessibleElement';
import { Navbar as Parts } from './kit/Navbar';

/** The header of all screens from SM up. When screens lie over each other, only the uppermost header is active. */
export function Navbar() {
  const router = useRouter();
  const dismissModals = useDismissModals();
  const { track } = useTelemetry();
  const openLastMenu = useNavigateToLastInteractedStore();
  const isFocused = useIsFocused();
  const accessibilityProps = useInaccessibleElement(!isFocused);
  // Makes the loyalty link hold room for points that may arrive after the first render.
  const isLoggedIn = useIsLoggedIn();
  const points = useLoyaltyAvailablePoints();
  const { bagCount } = useBagCount();

  // Returns the handler instead of running it, so that nothing is tracked during render. Modals
  // are dismissed before the navigation, so that the tab doesn't open beneath them.
  const jumpToTab = (event: string, href: Href) => () => {
    track(event);
    dismissModals();
    router.navigate(href);
  };
  // Like jumpToTab, but the destination comes from the store hook. Without a payload the event is
  // tracked by its name alone.
  const jumpToMenu = (event: string, payload?: object) => () => {
    track(event, payload);
    dismissModals();
    openLastMenu();
  };
  // Unlike the other jumps, this one dismisses no modals before it navigates.
  const openBag = () => {
    track('bag.jump_nav');
    router.navigate('/bag');
  };

  return (
    <Parts.Containers.Main {...accessibilityProps}>
      <Parts.Containers.Left>
        <Parts.Gift onPress={jumpToTab('gift.jump_nav', '/gift')} />
        <Parts.Loyalty points={points} isRoomy={isLoggedIn} onPress={jumpToTab('loyalty.jump_nav', '/rewards')} />
        <Parts.Menu onPress={jumpToMenu('menu.jump_nav', {})} />
      </Parts.Containers.Left>
      <Parts.Home onPress={jumpToTab('home.jump_nav', '/')} />
      <Parts.Containers.Right>
        <Parts.Order onPress={jumpToMenu('order.jump_nav')} />
        <Parts.Bag count={bagCount} onPress={openBag} />
        <Parts.Account onPress={jumpToTab('account.jump_nav', '/account/menu')} />
      </Parts.Containers.Right>
    </Parts.Containers.Main>
  );
}
