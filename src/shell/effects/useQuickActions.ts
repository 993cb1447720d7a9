/*
 * Fills the menu of the app's icon with translated entries and turns a tap on one into a
 * navigation. The address travels in the action's `params`, so a tap needs no lookup in the table
 * here.
 */
import { type Href, useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { defineMessages, useIntl } from 'react-intl';

import { type QuickAction, quickActions } from '@/device/quickActions';
import { useDismissModals } from '@/domain/navigation/navigationReset';
import { useTelemetry } from '@/domain/telemetry/telemetry';

/**
 * The keys are the ids of the actions below, which is how each action finds its title.
 */
const titles = defineMessages({
  menu: { id: '7Gkxfq', defaultMessage: 'Menu' },
  'scan-at-checkout': { id: 'oKu1ps', defaultMessage: 'Scan' },
  reorder: { id: 'SjS3+z', defaultMessage: 'Reorder' },
  rewards: { id: 'CDzb6H', defaultMessage: 'Rewards' },
});

/**
 * The `as const` keeps the ids literal, so an id without a title fails the type check.
 */
const actions = [
  { id: 'menu', icon: 'quick_action_menu', href: '/menu' },
  { id: 'scan-at-checkout', icon: 'quick_action_scan', href: '/scan-at-checkout' },
  { id: 'reorder', icon: 'quick_action_reorder', href: '/reorder-tab' },
  { id: 'rewards', icon: 'quick_action_rewards', href: '/rewards' },
] as const;

/** Offers the quick actions of the app's icon, and opens their screens. Its caller must draw the router's screens. */
export function useQuickActions(): void {
  const intl = useIntl();
  const router = useRouter();
  const dismissModals = useDismissModals();
  const { track } = useTelemetry();

  // Runs again when `intl` changes, so that the titles follow the language.
  useEffect(() => {
    quickActions.set(
      actions.map(({ id, icon, href }) => ({ id, icon, title: intl.formatMessage(titles[id]), params: { href } })),
    );
  }, [intl]);

  // An effect event sees the latest router and telemetry, so the subscription below can stay the
  // same from mount to unmount.
  const open = useEffectEvent(({ title, params }: QuickAction) => {
    const path = params?.href;
    // An action without a text as its address is neither tracked nor opened.
    if (typeof path !== 'string') return;
    track('quick_action.tapped', { title, path });
    dismissModals();
    router.navigate(path as Href);
  });

  // The effect returns what `follow` returns, which React calls as the cleanup on unmount.
  useEffect(() => quickActions.follow((action) => open(action)), []);
}
